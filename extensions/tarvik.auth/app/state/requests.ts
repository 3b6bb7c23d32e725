import {
  type AnyRecord,
  find,
  invalidate,
  kindOf,
  type LoadSuccess,
  type OneRecord,
  type ResourceCall,
  type Thunk,
} from '@app/resources'
import { apiRepeated } from 'brivola.application/app/customer/apiRequest'
import {
  CUSTOMER_RELATIONSHIP_SCHEMA,
  type CustomerRelationship,
  SHOP_CUSTOMER_RELATIONSHIP_SCHEMA,
} from 'brivola.application/app/customer/relationship'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import { dispatchWithPrefetch, type Prefetch } from 'tarvik.vrelmont/app/requests/dispatchWithPrefetch'
import {
  hasFreshAnswers,
  prefetchCustomerRelationship,
  prefetchCustomUserFields,
  prefetchExtensionSettings,
  prefetchUserProfile,
  prefetchValidateSession,
} from '../start/prefetch'
import {
  APP_SETTINGS_SCHEMA,
  CUSTOM_USER_FIELDS_SCHEMA,
  EXTENSION_SETTINGS_SCHEMA,
  TRANSFER_TOKEN_SCHEMA,
  USER_ACCEPT_TOS_SCHEMA,
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
} from './schemas'

type Load<Answer = AnyRecord> = Thunk<Promise<LoadSuccess<Answer>>>

const load =
  <Answer>(call: ResourceCall<Answer>): Load<Answer> =>
  dispatch =>
    dispatch(call)

/** With `usePrefetch`, uses the response to the request that was sent while the app loaded. Otherwise sends a new request. */
const prefetchable =
  <Answer>(prefetch: Prefetch, schema: string, tag = '', isJsonApi = false) =>
  (usePrefetch = false): Load<Answer> =>
    usePrefetch && hasFreshAnswers() ? dispatchWithPrefetch(prefetch, schema, tag, isJsonApi) : load(find<Answer>(schema, tag))

export const fetchUserProfile = prefetchable<OneRecord<UserProfile>>(prefetchUserProfile, USER_PROFILE_SCHEMA, 'me', true)
export const fetchValidateSession = prefetchable<{ valid?: boolean }>(prefetchValidateSession, VALIDATE_SESSION_SCHEMA)
export const fetchCustomUserFields = prefetchable<AnyRecord>(prefetchCustomUserFields, CUSTOM_USER_FIELDS_SCHEMA, '', true)
export const fetchExtensionSettings = prefetchable<AnyRecord>(prefetchExtensionSettings, EXTENSION_SETTINGS_SCHEMA)

/** Loads the points and the status that the customer has at this retailer or restaurant. */
export const fetchCustomerRelationship = prefetchable<CustomerRelationship>(
  prefetchCustomerRelationship,
  CUSTOMER_RELATIONSHIP_SCHEMA,
)

export const shopRelationships = () => find(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA, 'popularItems')

/** Loads the customer's relationship with each shop, but only if a filter in the app needs it. */
export const fetchShopCustomerRelationships = (): Thunk => (dispatch, getState) => {
  const isNeeded = getAllShortcuts(getState()).some(({ settings }) =>
    JSON.stringify(settings?.filterDefinition ?? '').includes('subclient_relationship'),
  )
  if (isNeeded) dispatch(shopRelationships()).catch(error => console.log('The shops were not loaded', kindOf(error)))
}

export const fetchAppSettings = () => load(find(APP_SETTINGS_SCHEMA))
export const fetchTransferToken = (permissions: string | string[] = []) =>
  load(find(TRANSFER_TOKEN_SCHEMA, '', { query: { permission: [permissions].flat().join(',') } }))

export const acceptTos = (country_code = '') => find(USER_ACCEPT_TOS_SCHEMA, '', { query: { country_code } })
/** Records that the customer accepts the current terms. Sending it twice does no harm. */
export const fetchAcceptTos =
  (country_code = ''): Load =>
  dispatch =>
    apiRepeated(() => dispatch(acceptTos(country_code)))

export async function invalidateReduxSchemas(schemas: string[]): Promise<boolean> {
  try {
    const { dispatch } = getStore()
    await Promise.all(schemas.map(schema => dispatch(invalidate(schema))))
    return true
  } catch (error) {
    console.warn('The stored data could not be marked as outdated', kindOf(error))
    return false
  }
}
