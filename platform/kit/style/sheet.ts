import type { baseEntries } from '../theme/baseTheme'
import type { include, Style } from './merge'

/** The app's style entries by their names. What holds the style sheet fills this in from outside. */
// biome-ignore lint/suspicious/noEmptyInterface: it is empty here only
export interface Sheet {}

type EntryIn<Entries, Name> = Name extends keyof Entries ? (Entries[Name] extends () => infer Entry ? Entry : never) : never

/** The parts that an entry names, and those of the records that it includes `as const`. */
type PartIn<Entry> = Entry extends unknown
  ?
      | Exclude<keyof Entry, `${string}.${string}` | typeof include>
      | (Entry extends { [include]: readonly (infer Name)[] } ? PartOf<Name> : never)
  : never

type PartOf<Name> = PartIn<EntryIn<typeof baseEntries, Name> | EntryIn<Sheet, Name>>

type PartsOf<Name> = Name extends string ? { [Part in {} extends Record<Name, 1> ? string : PartOf<Name>]: 1 } : never

/**
 * The style that a component bound to `Name` gets: the parts of its entry. Of several names those that all have, of a name
 * that only the running app knows any.
 */
export type StyleOf<Name extends string> = { readonly [Part in keyof PartsOf<Name>]: any }

/** What a component bound to `Name` gets besides its own properties. */
export interface Styled<Name extends string> {
  style: StyleOf<Name>
  styleName?: string
}

/** What a bound component takes besides its own properties. */
export interface Stylable {
  style?: Style
  /** Names of variants of the style entry, separated by blanks. */
  styleName?: string
}

/** Properties taken over from another bound component hold its style too, which is not this one's. */
export type Own<Props> = string extends keyof Props ? Props : 'style' extends keyof Props ? Omit<Props, keyof Stylable> : Props
