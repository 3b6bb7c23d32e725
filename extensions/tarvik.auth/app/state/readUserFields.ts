import { type Answer, type AnyRecord, readAnswer } from '@app/resources'
import { anyRecord, anything, cachedReader, listOf, positive, type Reader, recordOf } from '@app/settings/readers'
import { field } from '@app/settings/server'
import type { CustomUserField } from 'brivola.application/app/customer/types'

type Choice = { value: string; title: string }

/** Returns whether an option stands for "nothing chosen". Some servers write its value as "PLACEHOLDER". */
export const isPlaceholder = (value: unknown): boolean => String(value).toLowerCase() === 'placeholder'

/** Puts the placeholder first, and sorts the others by title. */
function sorted(choices: Choice[]): Choice[] {
  const { compare } = new Intl.Collator(undefined, { sensitivity: 'accent' })
  return [...choices].sort((a, b) => Number(isPlaceholder(b.value)) - Number(isPlaceholder(a.value)) || compare(a.title, b.title))
}

export function getSortedUserField(field: CustomUserField): CustomUserField {
  const choices = field.metadata?.choices
  if (field.type !== 'select' || !choices || choices.length < 2) return field
  return { ...field, metadata: { ...field.metadata, choices: sorted(choices) } }
}

const choice = recordOf({ title: anything, default: anything }, { value: anything })

/** Drops definitions without a key. Empty values count as missing. */
const definition: Reader<CustomUserField> = value => {
  const { key, name, type, metadata } = anyRecord(value) ?? {}
  if (!key) return undefined
  const { choices, max_length, ...more } = anyRecord(metadata) ?? {}
  return {
    ...field(value),
    key: String(key),
    name,
    type,
    metadata: { ...more, choices: listOf(choice)(choices), max_length: positive(max_length) },
  } as CustomUserField
}
const definitions = cachedReader('custom fields', listOf(definition))

/**
 * Returns the definitions of the client's own profile fields, or undefined if there are none. `stored` can have several formats.
 */
export function unwrapUserFields(stored: unknown): CustomUserField[] | undefined {
  const answer = readAnswer<AnyRecord>(stored as Answer)
  const list = definitions([answer?.data?.attributes, answer?.attributes, answer].find(Array.isArray))
  return list?.length ? list : undefined
}

export const selectSortedUserFields = (stored: unknown): CustomUserField[] | undefined =>
  unwrapUserFields(stored)?.map(getSortedUserField)
