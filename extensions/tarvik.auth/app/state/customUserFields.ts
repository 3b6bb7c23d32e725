import { readAnswer } from '@app/resources'
import type { CustomUserField } from './types'

type Choice = { value: string; title: string }

const isPlaceholder = ({ value }: Choice) => String(value).toLowerCase() === 'placeholder'

const { compare: compareTitles } = new Intl.Collator(undefined, { sensitivity: 'accent' })

/** The placeholder first, the others by their titles. */
const byTitle = (a: Choice, b: Choice) => Number(isPlaceholder(b)) - Number(isPlaceholder(a)) || compareTitles(a.title, b.title)

export function getSortedUserField(field: CustomUserField): CustomUserField {
  const choices = field.metadata?.choices
  if (field.type !== 'select' || !choices || choices.length < 2) return field
  return { ...field, metadata: { ...field.metadata, choices: [...choices].sort(byTitle) } }
}

/** The definitions, in whichever form they were stored; nothing when there are none. */
export function unwrapUserFields(stored: any): CustomUserField[] | undefined {
  const answer = readAnswer<any>(stored)
  const list = [answer?.data?.attributes, answer?.attributes, answer].find(Array.isArray)
  return list?.length ? list : undefined
}

export const selectSortedUserFields = (stored: unknown): CustomUserField[] | undefined =>
  unwrapUserFields(stored)?.map(getSortedUserField)
