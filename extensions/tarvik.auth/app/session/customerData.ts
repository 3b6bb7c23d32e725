import { announceChange, clear, invalidateAllExcept, queryClient, type Thunk } from '@app/resources'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { fetchCustomerRelationship, fetchUserProfile } from '../state/requests'
import {
  APP_SETTINGS_SCHEMA,
  CUSTOM_USER_FIELDS_SCHEMA,
  EXTENSION_SETTINGS_SCHEMA,
  TRANSFER_TOKEN_SCHEMA,
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
} from '../state/schemas'

/** The home screen waits for this data, so it must not become invalid. */
const upToDate = [
  // The settings are the same for all customers.
  EXTENSION_SETTINGS_SCHEMA,
  APP_SETTINGS_SCHEMA,
  CUSTOM_USER_FIELDS_SCHEMA,
  // A login has just loaded these. `reloadCustomerData` reloads the profile and the points.
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
  CUSTOMER_RELATIONSHIP_SCHEMA,
]

/**
 * Marks all data as stale, because most of it depends on who is signed in. Visible lists reload at once, others when they are
 * shown. `isOtherCustomer`: the data may belong to another customer, such as the device's anonymous account.
 */
export const invalidateCustomerData =
  (isOtherCustomer: boolean): Thunk<void> =>
  dispatch => {
    dispatch(invalidateAllExcept(upToDate, isOtherCustomer))
    // Links and the customer's card must not contain the old tokens, not even until the new ones are loaded.
    for (const schema of [USER_EXTERNAL_TOKEN_SCHEMA, TRANSFER_TOKEN_SCHEMA]) dispatch(clear(schema))
    // Another customer's data disappears at once. Otherwise, it stays visible until it has been reloaded, so that a visitor who signs
    // in finds open screens as they were, even without a connection. First loads always start again, because `invalidateQueries`
    // would keep the response to the old request.
    void queryClient.resetQueries({ predicate: ({ state }) => isOtherCustomer || state.data === undefined })
    void queryClient.invalidateQueries()
  }

/**
 * Reloads everything after a change that can bring points, such as merging accounts. Never rejects: even if the profile or the
 * points can't be loaded, the change itself has succeeded.
 */
export const reloadCustomerData = (): Thunk<Promise<void>> => async dispatch => {
  dispatch(invalidateCustomerData(false))
  const answers = await Promise.allSettled([dispatch(fetchUserProfile()), dispatch(fetchCustomerRelationship())])
  if (answers.some(({ status }) => status === 'rejected')) console.warn('The profile or the points could not be loaded again.')
  dispatch(announceChange('customer'))
}
