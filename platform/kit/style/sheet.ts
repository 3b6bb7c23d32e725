import type { ReactNode } from 'react'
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

/** The variants in a record, with those of its parts and of its rules for descendants. */
type VariantIn<Value> = 0 extends 1 & Value
  ? never
  : Value extends readonly unknown[] | ((...given: never[]) => unknown)
    ? never
    : Value extends object
      ? { [Key in keyof Value]: (Key extends `.${infer Name}` ? Name : never) | VariantIn<Value[Key]> }[keyof Value]
      : never

/** Every name that a style entry of the kit or the app gives to a variant. */
type StyleName = VariantIn<ReturnType<(typeof baseEntries)[keyof typeof baseEntries] | Sheet[keyof Sheet]>>

/** The words of a text that name no variant. Of what only the running app knows there are none. */
type Misspelt<Text extends string> = Text extends `${infer Word} ${infer Rest}`
  ? Misspelt<Word> | Misspelt<Rest>
  : Text extends StyleName | ''
    ? never
    : {} extends Record<Text, 1>
      ? never
      : Text

/** A component with a style of its own: one that refuses style names which no style entry has. */
export interface Bound<Props> {
  <const Names extends string>(
    props: Props & { styleName?: [Misspelt<Names>] extends [never] ? Names : `no style name: ${Misspelt<Names>}` },
  ): ReactNode
  displayName?: string
}

/** Properties taken over from another bound component hold its style too, which is not this one's. */
export type Own<Props> = string extends keyof Props ? Props : 'style' extends keyof Props ? Omit<Props, keyof Stylable> : Props
