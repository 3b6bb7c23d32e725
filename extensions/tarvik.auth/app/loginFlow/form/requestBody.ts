import type { Address } from 'brivola.application/app/customer/types'
import dayjs from 'dayjs'
import { getDateFormat } from 'tarvik.vrelmont/app/texts/formats'
import { type FormData, INTERNAL_FORM_STATUS_KEY } from '../../fields/formState'
import { addressFields, type FieldName, profileFields } from '../../fields/profileFields'
import '../../fields/dates'

/** What registration, verification and profile send. */
export interface RegistrationRequestBody {
  address?: Address
  custom_fields?: { key: string; value: any }[]
  [field: string]: unknown
}

const CUSTOM_FIELDS = 'custom_fields'
const notSent = ['tos', 'metadata', INTERNAL_FORM_STATUS_KEY]

const isSupported = (value: unknown): boolean => value === 0 || value === false || Boolean(value)

export const parseShownDate = (value: unknown) => dayjs(String(value ?? ''), getDateFormat().date, true)

function plainValue(key: string, value: any, type?: string): unknown {
  if (type === 'date' || key === 'birthday') {
    const date = parseShownDate(value)
    return date.isValid() ? date.format('YYYY-MM-DD') : value
  }
  if (key === 'country') return value?.cca2
  if (!key.startsWith(`${CUSTOM_FIELDS}.`)) return value
  return (type === 'location' && value?.id) || value?.value || value
}

/**
 * What the server gets of a form: the fields that its steps have registered, without empty ones. Of a profile that is changed,
 * `stored` is what it held before: a field that the customer has emptied is then sent empty.
 */
export function normalizeFormData(form: FormData, stored: FormData = {}): RegistrationRequestBody {
  const body: Record<string, any> = {}
  const registered: Record<string, { type?: string }> = form.metadata ?? {}
  for (const [key, entered] of Object.entries(form)) {
    if (!Object.hasOwn(registered, key) || notSent.includes(key)) continue
    const value = plainValue(key, entered, registered[key]?.type)
    const isEmptied = !isSupported(value) && isSupported(plainValue(key, stored[key], registered[key]?.type))
    const sent = isSupported(value) ? [value] : isEmptied ? [''] : []
    const [group = '', name = ''] = key.split('.')
    if (group === CUSTOM_FIELDS) {
      body[CUSTOM_FIELDS] = [...(body[CUSTOM_FIELDS] ?? []), ...sent.map(one => ({ key: name, value: one }))]
    } else if (addressFields.includes(key as FieldName)) {
      body.address = { ...body.address, ...(sent.length && { [key]: sent[0] }) }
    } else if (sent.length) {
      if (name) body[group] = { ...body[group], [name]: sent[0] }
      else body[(Object.hasOwn(profileFields, key) && profileFields[key as FieldName].sentAs) || key] = sent[0]
    }
  }
  return body
}
