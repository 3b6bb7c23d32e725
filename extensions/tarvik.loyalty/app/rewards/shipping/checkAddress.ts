import { type AnyRecord, entry } from '@app/resources'
import type { FieldSettings } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { CustomUserField } from 'brivola.application/app/customer/types'

const defaultFields = ['city', 'city_code', 'street']
const profileFields = [...defaultFields, 'street_number', 'state', 'country']

interface ClientFields {
  definitions?: CustomUserField[]
  attributes?: Record<string, FieldSettings>
}

/**
 * Returns whether the address has all required fields, and whether the customer can fill in the missing ones. Ignores required
 * fields that don't exist, because nobody could fill them in.
 */
export function checkAddress(required = defaultFields, data: AnyRecord, { definitions = [], attributes }: ClientFields) {
  const findCustomField = (name: string) => definitions.find(({ key }) => key === name)
  const isThere = (name: string) => profileFields.includes(name) || Boolean(findCustomField(name))
  const unknown = required.filter(name => !isThere(name))
  if (unknown.length) warnDevelopers(`redeemShippingRewardScreen.requiredAddressFields: there is no ${unknown.join(', ')}.`)
  // The number 0 and the answer "no" count, for example for the floor and the lift.
  const missing = required.filter(name => isThere(name) && (data[name] ?? '') === '')
  return {
    isComplete: missing.length === 0,
    canBeCompleted: missing.every(name => (findCustomField(name) ?? entry(attributes, name))?.editable === true),
  }
}
