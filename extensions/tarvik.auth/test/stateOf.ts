import type { State } from '@app/resources'

type Part<T> = T extends object ? { [Key in keyof T]?: Part<T[Key]> } : T

/** A state with only what the selector under test reads: names are checked, the rest may be missing. */
export const stateOf = (slices: Part<State>) => slices as State
