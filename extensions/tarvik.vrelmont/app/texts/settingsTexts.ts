import { type AnyValue, readPath } from '@app/resources'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'

interface Placeholder {
  placeholder: string
  path: string
  replacementValue?: string
}

const placeholders = /\{%([^{%}]+)%\}/g

export const getReplacementObjects = (text: string): Placeholder[] =>
  [...text.matchAll(placeholders)].map(([placeholder, path]) => ({ placeholder, path: path!.trim() }))

/** Looks up placeholders: "first_name" in the customer's profile, "custom_user_field.size" in the client's own fields. */
export function getReplacementValues(found: Placeholder[]): Placeholder[] {
  const user = getUser(getStore().getState())
  const replacementOf = (path: string) => {
    const [source, key] = path.split('.')
    if (source !== 'custom_user_field') return readPath(user, path)
    const value: AnyValue = readCustomField(user, key)
    return value?.name ?? value
  }
  return found.map(entry => ({ ...entry, replacementValue: String(replacementOf(entry.path) ?? '') }))
}

/**
 * Fills in the values. The replacement is a function, because a "$" in a customer's name would otherwise have a special meaning.
 */
export const replacePlaceholders = (text: string, values: Placeholder[]): string =>
  values.reduce((filled, { placeholder, replacementValue = '' }) => filled.replace(placeholder, () => replacementValue), text)

/** Fills a text such as "{% first_name %} invites you" with data from the customer's profile. */
export function parseTemplate(text: unknown): string {
  if (typeof text !== 'string' || !text.trim()) return ''
  return replacePlaceholders(text, getReplacementValues(getReplacementObjects(text)))
}

/** Compiles a regular expression from the settings. Returns undefined if it is invalid. Use this for all such expressions. */
export function compileExpression(expression: unknown, flags?: string): RegExp | undefined {
  if (typeof expression !== 'string' || !expression) return undefined
  try {
    return new RegExp(expression, flags)
  } catch {
    console.warn('An expression in the settings is invalid and is ignored.')
    return undefined
  }
}

// Settings may contain blank texts and empty lists, which count as missing.

export const isNonEmptyString = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

export const isNonEmptyArray = (value: unknown): value is unknown[] => Array.isArray(value) && value.length > 0
