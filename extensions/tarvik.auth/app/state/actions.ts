import type { Dispatch } from '@app/resources'
import { LOGIN, type LoginPayload, REGISTER, USER_INITIALIZED } from 'brivola.application/app/customer/events'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { ext } from '../names'

export const LOGOUT = ext('LOGOUT')
export const SET_ACCESS_TOKEN = ext('SET_ACCESS_TOKEN')
export const RESTORE_SESSION = ext('RESTORE_SESSION')
export const RESET_LOGIN_DATA = ext('RESET_LOGIN_DATA')
export const USER_PROFILE_UPDATED = ext('user-profile-updated')
export const USER_VERIFIED = ext('user-verified')
export const LOGIN_SCREEN_SHOWN = ext('login-screen-shown')
export const CUSTOM_USER_FIELDS_UPDATE = ext('custom-user-fields-update')
export const USER_MERGE_SUCCESSFUL = 'USER_MERGE_SUCCESSFUL' as const
export const USER_MERGE_FAILED = 'USER_MERGE_FAILED' as const

type User = UserProfile | undefined
export interface LogoutPayload {
  skipPrivacyLog?: boolean
}

export const userLoggedIn = (payload: LoginPayload) => ({ type: LOGIN, payload })
export const userRegistered = (payload: { user: User }) => ({ type: REGISTER, payload })
export const userInitialized = (user: User) => ({ type: USER_INITIALIZED, payload: { user } })
export const logout = (payload: LogoutPayload = { skipPrivacyLog: false }) => ({ type: LOGOUT, payload })
/** Lets a shortcut sign the customer out. */
export const logoutAction = (payload?: LogoutPayload) => (dispatch: Dispatch) => dispatch(logout(payload))
export const setAccessToken = (access_token: string) => ({ type: SET_ACCESS_TOKEN, payload: { access_token } })
export const restoreSession = (text: string) => ({ type: RESTORE_SESSION, payload: JSON.parse(text) })
export const resetLoginData = () => ({ type: RESET_LOGIN_DATA })
export const userProfileUpdated = (prevUserData: User, userData: User) => ({
  type: USER_PROFILE_UPDATED,
  payload: { prevUserData, userData },
})
export const userVerified = () => ({ type: USER_VERIFIED })
export const setLoginScreenShown = () => ({ type: LOGIN_SCREEN_SHOWN })
export const customUserFieldsUpdated = (customUserFields: Record<string, unknown>) => ({
  type: CUSTOM_USER_FIELDS_UPDATE,
  payload: { customUserFields },
})
export const userMergeSuccess = () => ({ type: USER_MERGE_SUCCESSFUL })
export const userMergeFailed = (error: string) => ({ type: USER_MERGE_FAILED, error })
