import type { AnyValue } from '@app/resources'
import {
  type AppForm,
  type FormData,
  type FormDefinition,
  type FormErrorCode,
  type FormField,
  fieldsOf,
  isEmpty,
  optionsOf,
} from './form'

const number = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9][0-9]?)'
const label = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?'
const escaped = String.raw`\\[\x01-\x09\x0b\x0c\x0e-\x7f]`
const mark = "!#$%&'*+/=?^_`{|}~-"
const local = String.raw`[A-Za-z0-9${mark}]+(?:\.[a-z0-9${mark}]+)*|"(?:[\x01-\x08\x0b\x0c\x0e-\x1f\x21\x23-\x5b\x5d-\x7f]|${escaped})*"`
const literal = String.raw`\[(?:${number}\.){3}(?:${number}|[a-z0-9-]*[a-z0-9]:(?:[\x01-\x08\x0b\x0c\x0e-\x1f\x21-\x7f]|${escaped})+)\]`
/** A whole address, its domain in small letters. */
const emailAddress = new RegExp(String.raw`^(?:${local})@(?:(?:${label}\.)+${label}|${literal})$`)

function errorOf({ type, required }: FormField, value: AnyValue): FormErrorCode | undefined {
  if (!required) return undefined
  if (type === 'email') return emailAddress.test(String(value ?? '')) ? undefined : 'EMAIL_INVALID'
  const isMissing = type === 'checkbox' ? !value : isEmpty(type === 'select' ? value?.key : value)
  return isMissing ? 'REQUIRED_FIELDS_MISSING' : undefined
}

/** The first field that keeps the form from being sent. */
export const findScreenError = (data: FormData, definition: FormDefinition): FormErrorCode | undefined =>
  fieldsOf(definition)
    .map(field => errorOf(field, data[field.key]))
    .find(code => code !== undefined)

const withPlaceholder = (field: FormField): FormField =>
  field.type === 'select' && field.placeholder
    ? { ...field, options: [{ name: field.placeholder, key: '' }, ...optionsOf(field)] }
    : field

/** The form as the screen shows it: a choice with a placeholder begins there. */
export function prepareForm(form?: AppForm): AppForm | undefined {
  if (!form) return undefined
  const { form_definition: definition, ...rest } = form
  const sections = (definition?.sections ?? []).map(section => ({
    ...section,
    fields: fieldsOf({ sections: [section] }).map(withPlaceholder),
  }))
  return { ...rest, form_definition: { ...definition, sections } }
}
