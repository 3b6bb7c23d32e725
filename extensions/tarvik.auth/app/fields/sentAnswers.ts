import type { ProfileFields } from 'brivola.application/app/customer/types'
import { addressFields, type FieldName, isProfileField, profileFields } from './profileFields'

/** Answers by field. The client's own fields have names like "custom_fields.club". */
type Answers = Record<string, unknown>

const isFilled = (value: unknown): boolean => value === 0 || value === false || Boolean(value)

/** Reduces an answer to what the server stores: a country's code, a place's id, a choice's value. */
export function plainAnswer(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer
  const { cca2, id, value } = answer as { cca2?: unknown; id?: unknown; value?: unknown }
  return cca2 ?? id ?? plainAnswer(value)
}

const sentAs = (name: string) => (isProfileField(name) && profileFields[name].sentAs) || name

/** Splits a name at its first dot. The keys of the client's own fields may contain more dots. */
function parted(name: string): [group: string, member: string] {
  const [group = '', ...member] = name.split('.')
  return [group, member.join('.')]
}

/** Returns the request body. Address fields go into `address`, and the client's own fields into `custom_fields`. */
function grouped(answers: [name: string, value: unknown][]): ProfileFields {
  const body: ProfileFields = {}
  for (const [name, value] of answers) {
    const [group, member] = addressFields.includes(name as FieldName) ? ['address', name] : parted(name)
    if (group === 'custom_fields') body.custom_fields = [...(body.custom_fields ?? []), { key: member, value }]
    else if (member) body[group] = { ...(body[group] as object), [member]: value }
    else body[sentAs(name)] = value
  }
  return body
}

const plain = (answers: Answers) =>
  Object.entries(answers).map(([name, answer]): [string, unknown] => [name, plainAnswer(answer)])

/** Returns the request body for a new account, with only the answers that are filled in. */
export const filledAnswers = (answers: Answers): ProfileFields => grouped(plain(answers).filter(([, value]) => isFilled(value)))

/**
 * Returns whether the email address is new. Ignores upper and lower case, so that nobody has to confirm the same address again.
 * An empty address isn't new: customers can't remove their address.
 */
const isNewEmail = (email: unknown, saved: unknown) =>
  Boolean(email) && String(email).toLowerCase() !== String(saved ?? '').toLowerCase()

/**
 * Returns only the answers that the customer has changed, including cleared fields. Sending unchanged answers could undo changes
 * made on another device.
 */
export function changedAnswers(answers: Answers, saved: Answers): ProfileFields {
  const isChanged = ([name, value]: [string, unknown]) => {
    const before = plainAnswer(saved[name])
    return name === 'email' ? isNewEmail(value, before) : value !== before && (isFilled(value) || isFilled(before))
  }
  return grouped(plain(answers).filter(isChanged))
}
