import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/min'

/** Returns null if the text isn't a phone number. Numbers without a calling code are taken to be from `country`. */
export function parsePhoneNumber(text: string, country: string): { valid: boolean; e164: string } | null {
  const number = parsePhoneNumberFromString(text, country.toUpperCase() as CountryCode)
  return number ? { valid: number.isValid(), e164: number.number } : null
}
