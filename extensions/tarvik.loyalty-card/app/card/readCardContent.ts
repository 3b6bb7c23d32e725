import { readPath } from '@app/resources'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { UserProfile } from 'brivola.application/app/customer/types'
import type { CardElement } from './cardDefinition'

/** The data about the customer that texts and codes on the card can show. */
export interface CardOwner {
  user?: UserProfile
  /** The customer's number in the client's format. */
  customerId: string
  partnerCardNumber?: string
  /** Set if the card's codes contain a token in addition to the number. */
  transferToken?: string
}

interface CardContent {
  kind: 'portrait' | 'text' | 'barcode' | 'qr_code' | 'image'
  value: string
}

export function getCustomerId(user: UserProfile | undefined, formatString: unknown): string {
  const id = String(user?.customer_id ?? '')
  return id && (fillTemplate(formatString, '{{customer_id}}', id) ?? id)
}

const CUSTOM_FIELD = 'custom_field_'

function customFieldText(user: UserProfile | undefined, key: string, source?: string): string {
  const value = readCustomField(user, key)
  const found = source ? readPath(value, source) : value
  return found === undefined || found === null || typeof found === 'object' ? '' : String(found)
}

/** Not created with `JSON.stringify`, because tills expect exactly these spaces. */
const idWithToken = (customerId: string, token: string) =>
  `{"customer_id":${JSON.stringify(customerId)}, "token": ${JSON.stringify(token)}}`

/**
 * Returns what an element shows: data about the customer, or the fixed value from the settings. Returns undefined if there is
 * neither.
 */
export function readCardContent({ key = '', type, value, source }: CardElement, owner: CardOwner): CardContent | undefined {
  const { user, customerId, partnerCardNumber, transferToken } = owner
  const photo = user?.photos?.[0]?.photo_url
  if (key === 'profile_image' && photo) return { kind: 'portrait', value: photo }
  if (key === 'name' && user?.name) return { kind: 'text', value: user.name }
  if (key === 'birthday' && user?.birthday) return { kind: 'text', value: user.birthday }
  const isKnown = type === 'text' || type === 'barcode' || type === 'qr_code' || type === 'image'
  if (customerId) {
    // For an unknown type, shows the customer id as text, so that the staff can type it into the till.
    if (key === 'customer_id' && (type === 'text' || !isKnown)) return { kind: 'text', value: customerId }
    const isBarcode = key === 'customer_id' || (key === 'partner_card_number' && partnerCardNumber)
    if (isBarcode && type === 'barcode') return { kind: 'barcode', value: customerId }
    if ((key === 'customer_id' || key === 'transfer_token') && type === 'qr_code')
      return { kind: 'qr_code', value: transferToken === undefined ? customerId : idWithToken(customerId, transferToken) }
  }
  const isCustom = key.startsWith(CUSTOM_FIELD)
  const literal = isCustom ? customFieldText(user, key.slice(CUSTOM_FIELD.length), source) : String(value ?? '')
  return isKnown && literal ? { kind: type, value: literal } : undefined
}

/** Replaces the template's first placeholder with the value. Returns undefined if the template has no such placeholder. */
export const fillTemplate = (template: unknown, place: string, value: string): string | undefined =>
  typeof template === 'string' && template.includes(place) ? template.replace(place, () => value) : undefined
