import type { World } from './world.ts'

/** One subject of the business, such as complaints: what is kept about it, and what of it is there from the start. */
export interface Subject<State> {
  seed: (world: World) => State
}

const subjects: Subject<unknown>[] = []

export function subject<State>(seed: Subject<State>['seed']): Subject<State> {
  const made = { seed }
  subjects.push(made)
  return made
}

/** Gives each subject's state in one world. A seed may ask for other subjects. */
export function subjectStates(world: () => World) {
  const states = new Map<Subject<unknown>, unknown>()
  return <State>(subject: Subject<State>): State => {
    if (!states.has(subject)) states.set(subject, subject.seed(world()))
    return states.get(subject) as State // put there by this very subject
  }
}

/** Seeds every subject before anything happens in the world, so that what happens first changes no seed. */
export function startSubjects(world: World) {
  for (const subject of subjects) world.of(subject)
}
