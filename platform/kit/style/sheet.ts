import type { ReactNode } from 'react'
import type { baseEntries } from '../theme/baseTheme'
import type { include, Style } from './merge'

/** The types of the app's style entries, by name. The app extends this interface with its own entries. */
// biome-ignore lint/suspicious/noEmptyInterface: the app adds members
export interface Sheet {}

type EntryIn<Entries, Name> = Name extends keyof Entries ? (Entries[Name] extends () => infer Entry ? Entry : never) : never

/** The keys of a style entry, and of the entries in its `include` list if the list has `as const`. */
type PartIn<Entry> = Entry extends unknown
  ?
      | Exclude<keyof Entry, `${string}.${string}` | typeof include>
      | (Entry extends { [include]: readonly (infer Name)[] } ? PartOf<Name> : never)
  : never

type PartOf<Name> = PartIn<EntryIn<typeof baseEntries, Name> | EntryIn<Sheet, Name>>

type PartsOf<Name> = Name extends string ? { [Part in {} extends Record<Name, 1> ? string : PartOf<Name>]: 1 } : never

/**
 * The style of a component with the entry `Name`. Only keys of that entry can be read. If `Name` is a union, a key must be in all
 * of the entries.
 */
export type StyleOf<Name extends string> = { readonly [Part in keyof PartsOf<Name>]: any }

/** The props that `bindStyle` passes to a component in addition to its own. */
export interface Styled<Name extends string> {
  style: StyleOf<Name>
  styleName?: string
}

/** The props with which callers can change the style of a component. */
export interface Stylable {
  style?: Style
  /** Names of variants in the style entry, separated by spaces. */
  styleName?: string
}

/** The names of all variants in a style entry, at any depth. Variants are the keys that start with a dot. */
type VariantIn<Value> = 0 extends 1 & Value
  ? never
  : Value extends readonly unknown[] | ((...given: never[]) => unknown)
    ? never
    : Value extends object
      ? { [Key in keyof Value]: (Key extends `.${infer Name}` ? Name : never) | VariantIn<Value[Key]> }[keyof Value]
      : never

/** The names of all variants in the style entries of kit and app. */
type StyleName = VariantIn<ReturnType<(typeof baseEntries)[keyof typeof baseEntries] | Sheet[keyof Sheet]>>

/** The unknown words in a `styleName`. Ignores values that are only known at run time. */
type Misspelt<Text extends string> = Text extends `${infer Word} ${infer Rest}`
  ? Misspelt<Word> | Misspelt<Rest>
  : Text extends StyleName | ''
    ? never
    : {} extends Record<Text, 1>
      ? never
      : Text

/** A component with its own style entry. Passing an unknown `styleName` is a compile error. */
export interface Bound<Props> {
  <const Names extends string>(
    props: Props & { styleName?: [Misspelt<Names>] extends [never] ? Names : `no style name: ${Misspelt<Names>}` },
  ): ReactNode
  displayName?: string
}

/** Removes `style` and `styleName` from props. `bindStyle` adds both with its own types. */
export type WithoutStyle<Props> = string extends keyof Props
  ? Props
  : 'style' extends keyof Props
    ? Omit<Props, keyof Stylable>
    : Props
