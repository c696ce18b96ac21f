import type { World } from './world.ts'

/** One subject of the business, such as complaints: what is kept about it, and what of it is there from the start. */
export interface Subject<State> {
  seed: (world: World) => State
}

export const subject = <State>(seed: Subject<State>['seed']): Subject<State> => ({ seed })

/** Gives each subject's state in one world; it is made when it is first asked for. */
export function subjectStates(world: () => World) {
  const states = new Map<Subject<unknown>, unknown>()
  return <State>(subject: Subject<State>): State => {
    if (!states.has(subject)) states.set(subject, subject.seed(world()))
    return states.get(subject) as State // put there by this very subject
  }
}
