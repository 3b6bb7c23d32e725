import type { ProfileFields } from 'brivola.application/app/customer/types'
import { addressFields, type FieldName, isProfileField, profileFields } from './profileFields'

/** What a customer has told, by field. The client's own fields are "custom_fields.club". */
type Answers = Record<string, unknown>

const isFilled = (value: unknown): boolean => value === 0 || value === false || Boolean(value)

/** Of a country its code, of a place its id, of a choice its value. */
export function plainAnswer(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer
  const { cca2, id, value } = answer as { cca2?: unknown; id?: unknown; value?: unknown }
  return cca2 ?? id ?? plainAnswer(value)
}

const sentAs = (name: string) => (isProfileField(name) && profileFields[name].sentAs) || name

/** What stands before the first point, and after it: a key of the client's may hold further ones. */
function parted(name: string): [group: string, member: string] {
  const [group = '', ...member] = name.split('.')
  return [group, member.join('.')]
}

/** Answers as the server takes them: the address and the client's own fields in groups. */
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

/** For somebody new: all that was filled in. */
export const filledAnswers = (answers: Answers): ProfileFields => grouped(plain(answers).filter(([, value]) => isFilled(value)))

/** The server may ask for a new address to be confirmed, and nobody can do without one. */
const isNewEmail = (email: unknown, saved: unknown) =>
  Boolean(email) && String(email).toLowerCase() !== String(saved ?? '').toLowerCase()

/** For a profile: only what differs from the saved answers, which may have been changed elsewhere. What was emptied goes empty. */
export function changedAnswers(answers: Answers, saved: Answers): ProfileFields {
  const isChanged = ([name, value]: [string, unknown]) => {
    const before = plainAnswer(saved[name])
    return name === 'email' ? isNewEmail(value, before) : value !== before && (isFilled(value) || isFilled(before))
  }
  return grouped(plain(answers).filter(isChanged))
}
