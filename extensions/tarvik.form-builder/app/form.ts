import { isEmailAddress } from '@app/kit'
import { type AnyRecord, type AnyValue, appendFile, type Id, isRecord, isSameId, readPath } from '@app/resources'
import { getFormattedAddress, streetOf } from 'tarvik.vrelmont/app/texts/formats'

interface FieldOption {
  key: string
  name: string
}

const fieldTypes = ['text', 'multiline-text', 'number', 'email', 'date', 'select', 'image', 'checkbox', 'file'] as const
export type FieldType = (typeof fieldTypes)[number]

export interface FormField {
  key: string
  name?: string
  type: FieldType
  required?: boolean
  options?: FieldOption[]
  placeholder?: string
  /** If this is "user", the field starts with a value from the profile. `value_key` is its path there. */
  value_type?: string
  value_key?: string
  show_title?: boolean
  description?: string
  limit?: number
  /** In MB. -1 means no limit. */
  size_limit?: number
  file_types?: string[]
}

export interface FormDefinition {
  sections?: { name?: string; fields?: FormField[] }[]
  hide_form_submission_history?: boolean
}

/** One of the client's forms, as the server describes it. */
export interface AppForm {
  id: Id
  title?: string
  description?: string
  form_definition?: FormDefinition
}

/** Entered values by field key. */
export type FormAnswers = AnyRecord
export type FormErrorCode = 'REQUIRED_FIELDS_MISSING' | 'EMAIL_INVALID'

export const fieldsOf = (definition?: FormDefinition): FormField[] =>
  (definition?.sections ?? []).flatMap(section => section?.fields ?? []).filter(Boolean)

export const optionsOf = ({ options }: FormField): FieldOption[] => (options ?? []).filter(Boolean)

/**
 * Returns whether the app can show a field. Unknown types are hidden and not required, so that customers can still send the form.
 */
export const isDrawn = (field: FormField): boolean =>
  Boolean(field.key) && fieldTypes.includes(field.type) && (field.type !== 'select' || optionsOf(field).length > 0)

export const labelOf = ({ name, required }: FormField) => `${name ?? ''}${required ? '*' : ''}`

const withPlaceholder = (field: FormField): FormField =>
  field.type === 'select' && field.placeholder
    ? { ...field, options: [{ name: field.placeholder, key: '' }, ...optionsOf(field)] }
    : field

/** Returns the form as the screen shows it, with placeholders as the first options of select fields. */
export function prepareForm(form?: AppForm): AppForm | undefined {
  if (!form) return undefined
  const { form_definition: definition, ...rest } = form
  const sections = (definition?.sections ?? []).map(section => ({
    ...section,
    fields: fieldsOf({ sections: [section] }).map(withPlaceholder),
  }))
  return { ...rest, form_definition: { ...definition, sections } }
}

/** Returns a value from the profile in a format that a field can show. An address becomes a text. */
function readProfile(user: object, path = ''): AnyValue {
  const value: AnyValue = readPath(user, path)
  if (![value].flat().some(isRecord)) return value
  return getFormattedAddress({ ...value, street: streetOf(value) })
}

/** Returns the initial values: the first option of each select field, and values from the profile. */
export function initialData(form: AppForm | undefined, user?: object): FormAnswers {
  const data: FormAnswers = {}
  for (const field of fieldsOf(form?.form_definition)) {
    const known = field.value_type === 'user' && user ? readProfile(user, field.value_key) : undefined
    const options = optionsOf(field)
    const value = field.type === 'select' ? (options.findLast(option => isSameId(option.key, known)) ?? options[0]) : known
    if (value) data[field.key] = value
  }
  return data
}

/**
 * Returns all values: those that the customer has typed, and the initial values of the other fields. If the client has removed the
 * chosen option of a select field since, the field starts again.
 */
export function currentData(form: AppForm | undefined, user: object | undefined, typed: FormAnswers): FormAnswers {
  const initial = initialData(form, user)
  const data = { ...initial, ...typed }
  for (const field of fieldsOf(form?.form_definition)) {
    const chosen = field.type === 'select' && typed[field.key]
    if (chosen && !optionsOf(field).some(({ key }) => key === chosen.key)) data[field.key] = initial[field.key]
  }
  return data
}

export function isEmpty(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return true
  return typeof value === 'object' && Object.keys(value).length === 0
}

function errorOf({ type, required }: FormField, value: AnyValue): FormErrorCode | undefined {
  const isMissing = type === 'checkbox' ? !value : isEmpty(type === 'select' ? value?.key : value)
  if (isMissing) return required ? 'REQUIRED_FIELDS_MISSING' : undefined
  return type === 'email' && !isEmailAddress(value) ? 'EMAIL_INVALID' : undefined
}

/** Returns all errors that prevent the form from being sent, by field key. */
export const findFormErrors = (data: FormAnswers | undefined, definition: FormDefinition): [key: string, code: FormErrorCode][] =>
  fieldsOf(definition)
    .filter(isDrawn)
    .flatMap(field => {
      const code = errorOf(field, data?.[field.key])
      return code ? [[field.key, code]] : []
    })

/** Creates the multipart body, with a part for each value, picture and file. */
export async function prepareDataForSubmission(data: FormAnswers, definition: FormDefinition, prefix = ''): Promise<FormData> {
  const body = new FormData()
  for (const { key = '', type } of fieldsOf(definition)) {
    const value = data[key]
    if (value === undefined || value === null) continue
    if ((type === 'image' || type === 'file') && Array.isArray(value)) {
      for (const [index, item] of value.entries()) {
        const name = `${prefix}${key}_${index}`
        if (typeof item === 'string') body.append(name, item)
        else await appendFile(body, name, item)
      }
    } else body.append(prefix + key, String(type === 'select' ? (value.key ?? '') : value))
  }
  return body
}
