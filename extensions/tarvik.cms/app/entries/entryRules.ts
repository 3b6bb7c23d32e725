import { cardColour } from '@app/kit'
import { readPath } from '@app/resources'
import dayjs from 'dayjs'
import type { CmsDefinition, CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'

/** Whether customers may make and change such entries. */
export const mayWrite = ({ enable_instance_edit_by_user = true }: CmsDefinition): boolean => enable_instance_edit_by_user

type Requirement = NonNullable<CmsDefinition['show_details_requirements']>[number]

/** The first condition that keeps this customer from an entry's page: some are for members with a certain status only. */
export function findUnmetRequirement(
  { show_details_requirements: requirements }: CmsDefinition,
  instance: CmsInstance,
  userStatus: { name?: string }[],
): Requirement | undefined {
  if (!Array.isArray(requirements)) return undefined
  return requirements.find(({ source, key }) => {
    if (!key || source !== 'user_status') return false
    const wanted = readPath(instance, key) ?? ''
    return !userStatus.some(({ name }) => name === String(wanted))
  })
}

/** A header that is a placeholder such as "{{title}}" shows what the model says there. */
export function replaceTranslationPlaceholder(text = '', definition: CmsDefinition = {}): string {
  const name = /\{\{(.+?)\}\}/.exec(text)?.[1]
  const value = name && readPath(definition, name)
  return typeof value === 'string' || typeof value === 'number' ? String(value) : text
}

/** One colour for all cards, or one by what an entry holds. */
export function backgroundOf({ style }: CmsDefinition, { data }: CmsInstance): string {
  const colour = style?.background_color
  if (typeof colour === 'string') return colour.trim() ? colour : cardColour()
  const { key, values: given } = colour ?? {}
  const values = given ?? {}
  return (readPath(values, String(readPath(data, key ?? '') ?? '')) ?? values.backgroundColor) || cardColour()
}

/** A name that is a question has its mark already. */
export const captionOf = ({ name = '' }: CmsField): string => (/[?!:.]$/.test(name) ? `${name} ` : `${name}: `)

const formats: Partial<Record<CmsField['type'], string>> = { date: 'DD.MM.YYYY', datetime: 'DD.MM.YYYY HH:mm:ss' }
const isoDate = /^\d{4}-\d{2}-\d{2}(T.+)?$/

/** What a card shows for a field; nothing for pictures and files. */
export function textOf({ key, type, options }: CmsField, { data }: CmsInstance, missing: string): string | undefined {
  if (type === 'image' || type === 'file') return undefined
  const value = data && Object.hasOwn(data, key) ? data[key] : missing
  if (type === 'select') return options?.find(option => option.value === value)?.name ?? missing
  const format = formats[type]
  const date = format && isoDate.test(String(value)) ? dayjs(value) : undefined
  return date?.isValid() ? date.format(format) : String(value ?? '')
}

/** The entry in words, for who can't see the page that stands for it. */
export const summaryOf = ({ fields = [] }: CmsDefinition, instance: CmsInstance): string =>
  fields.flatMap(field => textOf(field, instance, '') || []).join(', ')

const last = <Item>(items: Item[]): Item | undefined => items.at(-1)

/** Pictures and files stand beside the other values, by the key of their field. */
const attached = <Item extends { key: string }>(items: Item[] | undefined, key: string): Item | undefined =>
  Array.isArray(items) ? items.find(item => item?.key === key) : undefined

/** The picture that stands for an entry. `undefined`: its model has none; empty: this entry lacks it. */
export function pictureOf(fields: CmsField[], { images }: CmsInstance): string | undefined {
  const field = last(fields.filter(({ type }) => type === 'image'))
  return field && (attached(images, field.key)?.image || '')
}

export const pdfOf = (fields: CmsField[], { files }: CmsInstance): string | undefined =>
  last(
    fields
      .filter(({ type }) => type === 'file')
      .flatMap(({ key }) => attached(files, key)?.file || [])
      .filter(file => file.endsWith('.pdf')),
  )
