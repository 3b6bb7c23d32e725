import type { State } from '@app/resources'

type Part<T> = T extends object ? { [Key in keyof T]?: Part<T[Key]> } : T

/** Returns a state with only the slices that the tested selector reads. The types check the names. */
export const stateOf = (slices: Part<State>) => slices as State
