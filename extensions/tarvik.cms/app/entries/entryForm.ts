import { type AnyRecord, type Id, isSameId } from '@app/resources'
import { sentDate } from 'tarvik.auth/app/fields/dates'
import type { Field, FieldType } from 'tarvik.auth/app/fields/Field'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'

/** Values by field key. A stored value keeps the server's format until the customer changes it. */
export type EntryValues = AnyRecord

const types: Partial<Record<CmsField['type'], FieldType>> = {
  text: 'text',
  'multiline-text': 'longText',
  number: 'number',
  date: 'date',
  select: 'select',
}

/** Returns whether the form shows a field. A select field is hidden if it has no options. */
export const isDrawn = ({ type, hide_on_create: isHidden, options }: CmsField): boolean =>
  !isHidden && (type === 'select' ? Boolean(options?.length) : type === 'image' || Object.hasOwn(types, type))

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** Returns a field's options, and the entry's current value if the client no longer offers it. */
function optionsOf({ options = [] }: CmsField, stored: unknown) {
  const known = options.map(({ name, value }) => ({ title: name, value }))
  const isKnown = isEmpty(stored) || known.some(({ value }) => isSameId(value, stored as Id))
  return isKnown ? known : [{ title: String(stored), value: stored as string }, ...known]
}

export const labelOf = ({ name = '', required }: CmsField) => (required ? `${name} *` : name)

export const describeCmsField = (field: CmsField, stored?: unknown): Field => ({
  type: types[field.type] ?? 'text',
  label: labelOf(field),
  keepsLabel: true,
  testID: `cms.input.${field.key}`,
  ...(field.type === 'select' && { options: optionsOf(field, stored) }),
})

/** Returns the form's initial values. In a field with options, the first option is chosen. */
export function initialValues(fields: CmsField[], instance?: CmsInstance): EntryValues {
  const firstValue = ({ key, type, options }: CmsField) => {
    if (type === 'image') return instance?.images?.flatMap(image => (image?.key === key && image.image) || []) ?? []
    const stored = instance?.data?.[key] ?? ''
    return type === 'select' && stored === '' ? options?.[0]?.value : stored
  }
  return Object.fromEntries(fields.map(field => [field.key, firstValue(field)]))
}

/**
 * Returns all values: those that the customer has typed, and the initial values of the other fields. If the client has removed the
 * chosen option of a select field since, the field starts again.
 */
export function currentValues(fields: CmsField[], typed: EntryValues, instance?: CmsInstance): EntryValues {
  const initial = initialValues(fields, instance)
  const isRemoved = ({ key, type, options }: CmsField) =>
    type === 'select' && key in typed && !options?.some(({ value }) => value === typed[key])
  const restarted = fields.filter(isRemoved).map(({ key }) => [key, initial[key]])
  return { ...initial, ...typed, ...Object.fromEntries(restarted) }
}

/** Returns the value to send. A picture field holds a list, but sends only its first picture. */
const sentValue = ({ key, type }: CmsField, values: EntryValues) =>
  type === 'image' && Array.isArray(values[key]) ? values[key][0] : values[key]

export const findMissing = (fields: CmsField[], values: EntryValues): string[] =>
  fields.filter(field => field.required && isDrawn(field) && isEmpty(sentValue(field, values))).map(({ key }) => key)

/**
 * Creates the request's body from the filled fields. Dates that the app can't read are sent back as the server delivered them.
 */
export function bodyOf(fields: CmsField[], values: EntryValues): { data: EntryValues } {
  const entries = fields
    .map(field => {
      const { key, type } = field
      const value = sentValue(field, values)
      return [key, type === 'date' && value ? sentDate(value) || value : value]
    })
    .filter(([, value]) => !isEmpty(value))
  return { data: Object.fromEntries(entries) }
}

/** Returns an entry's texts, so that two entries can be compared. Pictures are left out, because the server renames them. */
function comparableTexts(fields: CmsField[], values: EntryValues): string[] {
  const { data } = bodyOf(fields, values)
  const textFields = fields.filter(field => isDrawn(field) && field.type !== 'image')
  return textFields.map(({ key, type }) => {
    const text = String(data[key] ?? '').trim()
    if (type === 'number' && text) return String(Number(text.replace(',', '.')))
    return type === 'date' ? text.slice(0, 10) : text
  })
}

/** Finds the sent entry among `entries` after a lost response. Compares the texts, so an entry without texts is never found. */
export function findSentEntry(fields: CmsField[], values: EntryValues, entries: CmsInstance[]): CmsInstance | undefined {
  const sent = comparableTexts(fields, values)
  if (!sent.some(Boolean)) return undefined
  return entries.find(entry => comparableTexts(fields, initialValues(fields, entry)).every((text, index) => text === sent[index]))
}
