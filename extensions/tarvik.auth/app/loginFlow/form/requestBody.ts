import type { ProfileFields } from 'brivola.application/app/customer/types'
import { addressFields, type FieldName, profileFields } from '../../fields/profileFields'
import { type FormState, readValue } from './flowForm'

const isFilled = (value: unknown): boolean => value === 0 || value === false || Boolean(value)

/** Of a country its code, of a place its id; older apps have stored whole choices. */
export function plainValue(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  const { cca2, id, value: chosen } = value as { cca2?: unknown; id?: unknown; value?: unknown }
  return cca2 ?? id ?? chosen
}

const sentAs = (name: string) => (Object.hasOwn(profileFields, name) && profileFields[name as FieldName].sentAs) || name

/** The answers as the server wants them: the address and the client's own fields in groups. */
function bodyOf({ fields, values }: FormState, isSent: (value: unknown, name: string) => boolean): ProfileFields {
  const body: ProfileFields = {}
  for (const name of Object.keys(fields)) {
    const value = plainValue(readValue(values, name))
    if (!fields[name]?.settings || name === 'tos' || !isSent(value, name)) continue
    const [group = '', member = ''] = addressFields.includes(name as FieldName) ? ['address', name] : name.split('.')
    if (group === 'custom_fields') body.custom_fields = [...(body.custom_fields ?? []), { key: member, value }]
    else if (member) body[group] = { ...(body[group] as object), [member]: value }
    else body[sentAs(name)] = value
  }
  return body
}

/** All that was filled in. */
export const filledFields = (form: FormState) => bodyOf(form, isFilled)

/** Of a profile only what was changed; what was emptied goes empty. */
export const changedFields = (form: FormState) =>
  bodyOf(form, (value, name) => {
    const before = plainValue(readValue(form.initial, name))
    return value !== before && (isFilled(value) || isFilled(before))
  })
