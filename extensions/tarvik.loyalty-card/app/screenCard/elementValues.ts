import type { UserProfile } from 'tarvik.auth/app/state/types'
import type { CardElement } from '../card/definition'
import { fillTemplate } from '../card/fillTemplate'

/** A size in percent as a factor; without one the element is as large as the card. */
export const getPercentage = (value = 0): number => (value > 0 ? value / 100 : 1)

/** The value in its place in the text, if there is a text. */
export const getFormattedValue = (formatString = '', value = ''): string =>
  formatString ? (fillTemplate(formatString, '{{value}}', value) ?? formatString) : value

const ofTheCustomer = ['name', 'birthday', 'customer_id']

/** The text of an element; a literal one is never formatted. */
export function readElementText({ key = '', type, value, formatString }: CardElement, user: UserProfile | undefined): string {
  if (!ofTheCustomer.includes(key)) return type === 'text' ? String(value ?? '') : ''
  const own = user?.[key]
  return own ? getFormattedValue(formatString, String(own)) : ''
}
