import { cardColour } from '@app/kit'
import { readPath } from '@app/resources'
import { isPdf } from 'brivola.web-view/app/parseUrl'
import dayjs from 'dayjs'
import type { AddressSource } from 'tarvik.vrelmont/app/links/fromOutside'
import type { CmsDefinition, CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'

/** Returns whether customers may create and change entries of this kind. */
export const mayWrite = ({ enable_instance_edit_by_user = true }: CmsDefinition): boolean => enable_instance_edit_by_user

/** If customers can write entries, links in them are treated like links from outside the app. */
export const linkSourceOf = (definition: CmsDefinition): AddressSource => (mayWrite(definition) ? 'anybody' : 'texts')

type Requirement = NonNullable<CmsDefinition['show_details_requirements']>[number]

/** Returns the first requirement that keeps the customer from opening an entry, such as a certain status. */
export function findUnmetRequirement(
  { show_details_requirements: requirements }: CmsDefinition,
  instance: CmsInstance,
  userStatus: { name?: string }[],
): Requirement | undefined {
  if (!Array.isArray(requirements)) return undefined
  return requirements.find(({ source, key }) => {
    if (!key || source !== 'user_status') return false
    const requiredStatus = readPath(instance, key) ?? ''
    return !userStatus.some(({ name }) => name === String(requiredStatus))
  })
}

/** If the text contains a placeholder, such as "{{title}}", returns only the placeholder's value from the definition. */
export function replaceTranslationPlaceholder(text = '', definition: CmsDefinition = {}): string {
  const name = /\{\{(.+?)\}\}/.exec(text)?.[1]
  const value = name && readPath(definition, name)
  return typeof value === 'string' || typeof value === 'number' ? String(value) : text
}

/** Returns a card's colour. The client sets one colour for all entries, or one for each value of a field. */
export function backgroundOf({ style }: CmsDefinition, { data }: CmsInstance): string {
  const colour = style?.background_color
  if (typeof colour === 'string') return colour.trim() ? colour : cardColour()
  const { key, values: given } = colour ?? {}
  const values = given ?? {}
  return (readPath(values, String(readPath(data, key ?? '') ?? '')) ?? values.backgroundColor) || cardColour()
}

/** Adds a colon to a field's name, unless it ends with a punctuation mark. */
export const captionOf = ({ name = '' }: CmsField): string => (/[?!:.]$/.test(name) ? `${name} ` : `${name}: `)

const formats: Partial<Record<CmsField['type'], string>> = { date: 'DD.MM.YYYY', datetime: 'DD.MM.YYYY HH:mm:ss' }
const isoDate = /^\d{4}-\d{2}-\d{2}(T.+)?$/

/** Returns a field's text on a card, or undefined for pictures and files. */
export function textOf({ key, type, options }: CmsField, { data }: CmsInstance, missing: string): string | undefined {
  if (type === 'image' || type === 'file') return undefined
  const value = data && Object.hasOwn(data, key) ? data[key] : missing
  // The server may send a number as a text.
  if (type === 'select') return options?.find(option => String(option.value) === String(value))?.name ?? missing
  const format = formats[type]
  const date = format && isoDate.test(String(value)) ? dayjs(value) : undefined
  return date?.isValid() ? date.format(format) : String(value ?? '')
}

/** Returns an entry's texts for screen readers, which can't read entries drawn as web pages. */
export const summaryOf = ({ fields = [] }: CmsDefinition, instance: CmsInstance): string =>
  fields.flatMap(field => textOf(field, instance, '') || []).join(', ')

/** Finds a field's picture or file. The server sends them in separate lists, by field key. */
const attached = <Item extends { key: string }>(items: Item[] | undefined, key: string): Item | undefined =>
  Array.isArray(items) ? items.find(item => item?.key === key) : undefined

/** Returns the address of an entry's picture: empty if this entry has none, undefined if the definition has no picture field. */
export function pictureOf(fields: CmsField[], { images }: CmsInstance): string | undefined {
  const field = fields.findLast(({ type }) => type === 'image')
  return field && (attached(images, field.key)?.image || '')
}

export const pdfOf = (fields: CmsField[], { files }: CmsInstance): string | undefined =>
  fields
    .filter(({ type }) => type === 'file')
    .flatMap(({ key }) => attached(files, key)?.file || [])
    .findLast(isPdf)
