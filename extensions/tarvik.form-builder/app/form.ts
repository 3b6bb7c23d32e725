import { type AnyRecord, appendFile, type Id, readPath } from '@app/resources'

interface FieldOption {
  key: string
  name: string
}

export type FieldType = 'text' | 'multiline-text' | 'number' | 'email' | 'date' | 'select' | 'image' | 'checkbox' | 'file'

export interface FormField {
  key: string
  name?: string
  type: FieldType
  required?: boolean
  options?: FieldOption[]
  placeholder?: string
  /** "user": filled in from the customer's profile, at the path `value_key`. */
  value_type?: string
  value_key?: string
  show_title?: boolean
  description?: string
  limit?: number
  /** MB; -1: none. */
  size_limit?: number
  file_types?: string[]
}

export interface FormDefinition {
  sections?: { name?: string; fields?: FormField[] }[]
  hide_form_submission_history?: boolean
}

/** A form of the client's, as the server describes it. */
export interface AppForm {
  id: Id
  title?: string
  description?: string
  form_definition?: FormDefinition
}

/** What was entered, by the fields' keys. */
export type FormData = AnyRecord
export type FormErrorCode = 'REQUIRED_FIELDS_MISSING' | 'EMAIL_INVALID'

export const fieldsOf = (definition?: FormDefinition): FormField[] =>
  (definition?.sections ?? []).flatMap(section => section?.fields ?? []).filter(Boolean)

export const optionsOf = ({ options }: FormField): FieldOption[] => (options ?? []).filter(Boolean)

export const labelOf = ({ name, required }: FormField) => `${name ?? ''}${required ? '*' : ''}`

/** Choices begin with the first option, other fields with what the profile knows. */
export function initialData(form: AppForm | undefined, user?: object): FormData {
  const data: FormData = {}
  for (const field of fieldsOf(form?.form_definition)) {
    const known = field.value_type === 'user' && user ? readPath(user, field.value_key ?? '') : undefined
    const options = optionsOf(field)
    const value = field.type === 'select' ? (options.findLast(option => option.key === known) ?? options[0]) : known
    if (value) data[field.key] = value
  }
  return data
}

export function isEmpty(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return true
  return typeof value === 'object' && Object.keys(value).length === 0
}

const looksLikeEmail = /\S+@\S+\.\S+/

function errorOf(field: FormField, value: unknown): FormErrorCode | undefined {
  if (!field.key || typeof field.key !== 'string') return 'REQUIRED_FIELDS_MISSING'
  if (!field.required) return undefined
  if (field.type === 'checkbox') return value ? undefined : 'REQUIRED_FIELDS_MISSING'
  if (field.type === 'email') return looksLikeEmail.test(String(value ?? '')) ? undefined : 'EMAIL_INVALID'
  return isEmpty(value) ? 'REQUIRED_FIELDS_MISSING' : undefined
}

/** Why the entered data can't be sent; nothing when it can. An untouched form without required fields is complete. */
export function findFormError(data: FormData | undefined, definition: FormDefinition): FormErrorCode | undefined {
  const fields = fieldsOf(definition)
  if (isEmpty(data)) return fields.some(({ required }) => required) ? 'REQUIRED_FIELDS_MISSING' : undefined
  return fields.map(field => errorOf(field, data![field.key])).find(code => code !== undefined)
}

/** The multipart body: a part for each value, and one for each picture and file. */
export async function prepareDataForSubmission(
  data: FormData,
  definition: FormDefinition,
  prefix = '',
): Promise<globalThis.FormData> {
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
