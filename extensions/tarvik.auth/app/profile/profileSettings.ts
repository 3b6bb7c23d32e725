import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { getUser } from 'brivola.application/app/customer/selectors'
import { createSelector } from 'reselect'
import { isEverAsked } from './progressiveProfiling'

/**
 * Returns the client's settings for the profile's fields. Customers who can change their street can also change their house number,
 * if they have one or are asked for one. Otherwise, the parcels of customers who have moved would go to "Ringstraße 5 12".
 */
export const getProfileSettings: (state: State) => AuthSettings | undefined = createSelector(
  [state => getVrelSettings(state, 'auth'), state => getUser(state)?.address?.street_number],
  (auth, savedNumber) => {
    const { street, street_number: number } = auth?.attributes ?? {}
    if (!street?.editable || !(savedNumber || isEverAsked(number))) return auth
    return { ...auth, attributes: { ...auth?.attributes, street_number: { ...number, editable: true } } }
  },
)
