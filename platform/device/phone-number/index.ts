import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/min'

/** `country` holds for numbers without a calling code. null: the text is no phone number at all. */
export function parsePhoneNumber(text: string, country: string): { valid: boolean; e164: string } | null {
  const number = parsePhoneNumberFromString(text, country.toUpperCase() as CountryCode)
  return number ? { valid: number.isValid(), e164: number.number } : null
}
