import type { World } from './world.ts'

/** One subject of the business, such as complaints: what is kept about it, and what of it is there from the start. */
export interface Subject<State> {
  start?: (world: World) => State
}

/** Those with a start, in the order in which they begin. */
const subjects: Subject<unknown>[] = []

/** Declares what is kept. Where data is there from the start, the seed says so with `starts`. */
export function subject<State>(start?: Subject<State>['start']): Subject<State> {
  const made: Subject<State> = {}
  if (start) starts(made, start)
  return made
}

/** Says what of a subject is there from the start. */
export function starts<State>(subject: Subject<State>, start: (world: World) => State) {
  subject.start = start
  subjects.push(subject)
}

/** Gives each subject's state in one world. A start may ask for other subjects. */
export function subjectStates(world: () => World) {
  const states = new Map<Subject<unknown>, unknown>()
  return <State>(subject: Subject<State>): State => {
    if (!subject.start) throw new Error('A subject has no start: give it one, or a seed that seed/index.ts imports.')
    if (!states.has(subject)) states.set(subject, subject.start(world()))
    return states.get(subject) as State // put there by this very subject
  }
}

/** Starts every subject before anything happens in the world, so that what happens first changes no start. */
export function startSubjects(world: World) {
  for (const subject of subjects) world.of(subject)
}
