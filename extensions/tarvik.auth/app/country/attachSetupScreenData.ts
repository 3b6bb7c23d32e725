import {
  CURRENT_COUNTRY_KEY,
  getChosenCountry,
  getCurrentCountry,
  getDefaultCountry,
  getStoredCountry,
} from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { ProfileFields } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { setupScreenSettings } from './setupScreenSettings'

function withCountry(fields: ProfileFields['custom_fields'] = [], country: string) {
  const at = fields.findIndex(({ key }) => key === CURRENT_COUNTRY_KEY)
  const entry = { key: CURRENT_COUNTRY_KEY, value: country }
  return at < 0 ? [...fields, entry] : fields.map((field, i) => (i === at ? { ...field, value: country } : field))
}

/**
 * Adds the customer's country to the data of a registration or profile form. Leaves out the client's default, because it isn't the
 * customer's choice: see `getDefaultCountry`.
 */
export function attachSetupScreenData(fields: ProfileFields): ProfileFields {
  if (!setupScreenSettings.isEnabled()) return fields
  const user = getUser(getStore().getState())
  // The customer may have chosen another country on a second device.
  const chosen = getChosenCountry(user)
  const current = chosen || getCurrentCountry()
  const home = user?.address?.country ?? current
  const country = fields.address?.country || (setupScreenSettings.isResidenceCountry() ? home : fields.address?.country)
  const isDefault = !chosen && !getStoredCountry()?.cca2 && getDefaultCountry() !== ''
  const custom_fields = isDefault ? fields.custom_fields : withCountry(fields.custom_fields, current)
  return { ...fields, address: { ...fields.address, country }, custom_fields }
}
