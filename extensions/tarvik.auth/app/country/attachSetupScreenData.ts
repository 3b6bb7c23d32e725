import { CURRENT_COUNTRY_KEY, getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { Address } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { setupScreenSettings } from './setupScreenSettings'

interface FormData {
  address?: Address
  custom_fields?: { key: string; value: any }[]
  [field: string]: unknown
}

function withCountry(fields: FormData['custom_fields'] = [], country: string) {
  const at = fields.findIndex(({ key }) => key === CURRENT_COUNTRY_KEY)
  const entry = { key: CURRENT_COUNTRY_KEY, value: country }
  return at < 0 ? [...fields, entry] : fields.map((field, i) => (i === at ? { ...field, value: country } : field))
}

/** Adds the customer's country to what a registration or a profile form sends. */
export function attachSetupScreenData<Form extends FormData>(formData: Form): Form {
  if (!setupScreenSettings.isEnabled()) return formData
  const current = getCurrentCountry()
  const home = getUser(getStore().getState())?.address?.country ?? current
  const country = formData.address?.country || (setupScreenSettings.isResidenceCountry() ? home : formData.address?.country)
  return { ...formData, address: { ...formData.address, country }, custom_fields: withCountry(formData.custom_fields, current) }
}
