import { type AnyRecord, entry, readOne, type State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser, hasOwnAccount } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { createSelector } from 'reselect'
import { selectSortedUserFields, unwrapUserFields } from './readUserFields'
import { NO_PERMISSION } from './reducer'

const slice = (state: State) => state['tarvik.auth']

const permissionKey = (permissions: string | string[] = []) => [permissions].flat().join(',') || NO_PERMISSION
export const getTransferToken = (state: State, permissions?: string | string[]): { token?: string } =>
  readOne(entry(slice(state).transferTokens, permissionKey(permissions)), state)

export const getUserVerified = (state: State): true | null => slice(state).userVerified
export const getLoginScreenShown = (state: State): true | null => slice(state).loginScreenShown

export const getStoredUserFields = (state: State) => slice(state).customUserFields
export const getCustomUserFields: (state: State) => CustomUserField[] | undefined = createSelector(
  [getStoredUserFields],
  selectSortedUserFields,
)
export const selectCustomUserFieldByKey: (state: State, key: string) => CustomUserField | undefined = createSelector(
  [getStoredUserFields, (_: State, key: string) => key],
  (stored, key) => unwrapUserFields(stored)?.find(field => field.key === key),
)

/** Whether changes of the profile stay on the device until the customer registers. `updateProfile` lists exceptions. */
export const isProfileOnDevice = (state: State): boolean =>
  getVrelSettings(state, 'auth')?.enabled_anonymous_users === true && !hasOwnAccount(state)

/** Returns whether the customer has to accept newer terms. */
export const isTosRequired = (state: State): boolean =>
  (getUser(state)?.accepted_tos_version ?? -1) < (getVrelSettings(state, 'auth')?.current_tos_version ?? 0)

/** Returns whether any shortcut opens a page whose address contains the customer's token. */
export const hasExternalTokenURL = (state: State): boolean =>
  Object.values<AnyRecord>(state['brivola.application'].shortcuts).some(({ attributes }) =>
    attributes.settings?.url?.includes('externalToken'),
  )

const fraudulent = ['confirmed', 'deleted_registered', 'multiple_devices_used']
export const isUserFraudulent = (user?: UserProfile): boolean => fraudulent.includes(user?.fraud_status ?? '')
