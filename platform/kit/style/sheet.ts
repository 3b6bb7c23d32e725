import type { ReactNode } from 'react'
import type { baseEntries } from '../theme/baseTheme'
import type { include, Style } from './merge'

/** The app's style entries by name. The app adds its entries to this interface. */
// biome-ignore lint/suspicious/noEmptyInterface: the app adds members
export interface Sheet {}

type EntryIn<Entries, Name> = Name extends keyof Entries ? (Entries[Name] extends () => infer Entry ? Entry : never) : never

/** The parts of an entry, and of the entries that it includes `as const`. */
type PartIn<Entry> = Entry extends unknown
  ?
      | Exclude<keyof Entry, `${string}.${string}` | typeof include>
      | (Entry extends { [include]: readonly (infer Name)[] } ? PartOf<Name> : never)
  : never

type PartOf<Name> = PartIn<EntryIn<typeof baseEntries, Name> | EntryIn<Sheet, Name>>

type PartsOf<Name> = Name extends string ? { [Part in {} extends Record<Name, 1> ? string : PartOf<Name>]: 1 } : never

/**
 * The style of a component bound to `Name`, with the parts of its style entry. For several names, only the parts that all entries
 * have. Any part is allowed if the name is only known at run time.
 */
export type StyleOf<Name extends string> = { readonly [Part in keyof PartsOf<Name>]: any }

/** Props that a bound component receives besides its own. */
export interface Styled<Name extends string> {
  style: StyleOf<Name>
  styleName?: string
}

/** Props that a bound component accepts besides its own. */
export interface Stylable {
  style?: Style
  /** Variants of the style entry, separated by spaces. */
  styleName?: string
}

/** The names of all variants in a record, including those of nested parts and rules. */
type VariantIn<Value> = 0 extends 1 & Value
  ? never
  : Value extends readonly unknown[] | ((...given: never[]) => unknown)
    ? never
    : Value extends object
      ? { [Key in keyof Value]: (Key extends `.${infer Name}` ? Name : never) | VariantIn<Value[Key]> }[keyof Value]
      : never

/** The names of all variants in the style entries of kit and app. */
type StyleName = VariantIn<ReturnType<(typeof baseEntries)[keyof typeof baseEntries] | Sheet[keyof Sheet]>>

/** The words in a text that aren't style names. Texts that are only known at run time aren't checked. */
type Misspelt<Text extends string> = Text extends `${infer Word} ${infer Rest}`
  ? Misspelt<Word> | Misspelt<Rest>
  : Text extends StyleName | ''
    ? never
    : {} extends Record<Text, 1>
      ? never
      : Text

/** A component with its own style entry. Unknown style names don't compile. */
export interface Bound<Props> {
  <const Names extends string>(
    props: Props & { styleName?: [Misspelt<Names>] extends [never] ? Names : `no style name: ${Misspelt<Names>}` },
  ): ReactNode
  displayName?: string
}

/** Removes the style props, because props copied from another bound component contain that component's style type. */
export type Own<Props> = string extends keyof Props ? Props : 'style' extends keyof Props ? Omit<Props, keyof Stylable> : Props
