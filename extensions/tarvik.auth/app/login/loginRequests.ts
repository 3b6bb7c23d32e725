import {
  create,
  type Dispatch,
  find,
  type LoadSuccess,
  type OneRecord,
  type Params,
  type State,
  type Thunk,
  update,
  withToken,
} from '@app/resources'
import { getClientId } from '@app/settings'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getAccessToken, getUser, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { selectors } from 'brivola.i18n/app/state'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getDeviceInfo } from 'tarvik.vrelmont/app/device/getDeviceInfo'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { createDeviceUserId, renewDeviceUserId } from '../profile/deviceUser'
import { getMissingAuthData } from '../profile/missingData'
import { type FieldNames, setProgressiveProfilingMetadata } from '../profile/progressiveProfiling'
import { updateProfile } from '../profile/updateProfile'
import { isTaken } from '../register/useSignUp'
import { reloadCustomerData } from '../session/customerData'
import { type LoginResult, signInWith } from '../session/signInWith'
import { userRegistered } from '../state/actions'
import {
  AUTH_TOKEN_SCHEMA,
  CUSTOM_LOGIN_SCHEMA,
  USER_APPLE_CREDENTIALS_SCHEMA,
  USER_CUSTOMER_CREDENTIALS_SCHEMA,
  USER_DEVICE_CREDENTIALS_SCHEMA,
  USER_FACEBOOK_CREDENTIALS_SCHEMA,
  USER_GOOGLE_CREDENTIALS_SCHEMA,
  USER_LOGIN_TOKEN_SCHEMA,
  USER_MAGIC_LINK_CREDENTIALS_SCHEMA,
  USER_OAUTH_CREDENTIALS_SCHEMA,
  USER_PROFILE_SCHEMA,
} from '../state/schemas'
import type { Consent } from '../terms/consent'
import { isLoginRefused } from './authService'
import { isSignupClosed } from './loginOptions'

type Fields = Record<string, unknown>

/**
 * Requests a session without sending the current token. That token may be invalid, for example after the server has merged two
 * accounts, and the server would then reject the login.
 */
const requestSession = (schema: string, fields: Fields | string, params?: Params) => withToken(create(schema, fields, params), '')

const tokenInAttributes = ({ payload }: LoadSuccess): unknown => payload.data?.attributes?.access_token
const localeOf = (state: State) => ({ locale: selectors.getSelectedLocale(state) })

/**
 * Identifies this device's anonymous account, so that the server can add its points to the customer's account. Some customers still
 * have such an account after the client has turned them off.
 */
const deviceLoginFields = async (state: State): Promise<Fields> =>
  isDeviceLoginEnabled() || isDeviceUser(getUser(state))
    ? { user_access_token: getAccessToken(state), device_user_id: await createDeviceUserId() }
    : {}

/** If the client has turned registration off, signing in must not create an account. */
const withoutSignup = (state: State): Fields => (isSignupClosed(state) ? { login_only: true } : {})

/** Signs in with an account at another service, such as Google. By default, also records that the customer accepts the terms. */
export const withProvider = (schema: string, credentials: Fields, consent: Consent = { hasAgreed: true }) =>
  signInWith(
    async (dispatch, getState) => {
      const state = getState()
      const attached = { ...(await getDeviceInfo()), ...(await deviceLoginFields(state)), ...withoutSignup(state) }
      return tokenInAttributes(await dispatch(requestSession(schema, { ...localeOf(state), ...credentials, ...attached })))
    },
    { mergesDeviceAccount: true, ...consent },
  )

export const login = (email: string, password: string, acceptTos = true) =>
  signInWith(
    async dispatch => {
      const { payload } = await dispatch(
        requestSession(AUTH_TOKEN_SCHEMA, {
          type: AUTH_TOKEN_SCHEMA,
          attributes: {
            email,
            password,
            type: AUTH_TOKEN_SCHEMA,
            tokenType: 'access-token',
            subjectType: 'user',
            ...(await getDeviceInfo()),
            ...(!acceptTos && { accept_tos: false }),
          },
        }),
      )
      return payload.data?.attributes?.token
    },
    { hasAgreed: acceptTos },
  )

export const loginWithFacebook = (access_token: string) => withProvider(USER_FACEBOOK_CREDENTIALS_SCHEMA, { access_token })
export const loginWithGoogle = (access_token: string) => withProvider(USER_GOOGLE_CREDENTIALS_SCHEMA, { access_token })
/** Apple only sends the names at the first sign-in. The server needs the `code` to tell Apple when the account is deleted. */
export const loginWithApple = (
  access_token: string,
  first_name?: string | null,
  last_name?: string | null,
  code?: string | null,
) =>
  withProvider(USER_APPLE_CREDENTIALS_SCHEMA, {
    ...{ access_token, first_name: first_name ?? '', last_name: last_name ?? '' },
    ...(code && { authorization_code: code }),
  })

/**
 * Returns whether the customer has registered the account of this device. If so, the device's id is no longer enough to open it.
 */
async function isRegisteredAccount(dispatch: Dispatch, token: string): Promise<boolean> {
  const { payload } = await dispatch(withToken(find<OneRecord<UserProfile>>(USER_PROFILE_SCHEMA, 'me'), token))
  return payload.data?.attributes?.is_device_user !== true
}

/** Signs in customers who use the app without registering. They have already accepted the terms. */
export const loginWithDeviceUser = (deviceId: string) =>
  signInWith(
    async (dispatch, getState) => {
      async function askFor(device_user_id?: string) {
        const fields = { ...localeOf(getState()), device_user_id, ...(await getDeviceInfo()) }
        return tokenInAttributes(await dispatch(requestSession(USER_DEVICE_CREDENTIALS_SCHEMA, fields)))
      }
      const token = await askFor(deviceId)
      if (typeof token !== 'string' || !(await isRegisteredAccount(dispatch, token))) return token
      return askFor(await renewDeviceUserId())
    },
    { hasAgreed: true },
  )

export const loginWithMagicToken = (magic_link_token: string, consent?: Consent) =>
  signInWith(async (dispatch, getState) => {
    const state = getState()
    // A new account would lack the points of the anonymous one. If the server refuses the link, the customer enters the code instead.
    const hasGuestPoints = isDeviceUser(getUser(state)) && Boolean(getCustomerRelationship(state).points)
    const fields = { magic_link_token, ...localeOf(state), ...(hasGuestPoints ? { login_only: true } : withoutSignup(state)) }
    return tokenInAttributes(await dispatch(requestSession(USER_MAGIC_LINK_CREDENTIALS_SCHEMA, fields)))
  }, consent)

export const loginWithOauth = (access_token: string, oauth_provider: string, idToken: string) =>
  signInWith(async (dispatch, getState) => {
    const account = { access_token, oauth_provider, auth_method: 'oauth' }
    const fields = { ...localeOf(getState()), ...account, ...(await getDeviceInfo()), ...withoutSignup(getState()) }
    const token = tokenInAttributes(await dispatch(requestSession(USER_OAUTH_CREDENTIALS_SCHEMA, fields)))
    await AsyncStorageUtils.setItem(`OAUTH_ID_TOKEN:${oauth_provider}`, idToken)
    return token
  })

interface ConfigLogin extends Consent {
  /** The fields that a registration has asked for. Not set for logins. */
  askedFields?: FieldNames
}

/** Signs in or registers with the given fields. */
export const loginWithConfig = (credentials: Fields, query: Fields = {}, options: ConfigLogin = {}) =>
  signInWith(async (dispatch, getState) => {
    const { askedFields } = options
    const state = getState()
    const fields = { ...localeOf(state), ...(await getDeviceInfo()), ...credentials, ...(!askedFields && withoutSignup(state)) }
    const params: Params = { query: { ...query, type: USER_LOGIN_TOKEN_SCHEMA, client_id: getClientId() } }
    const answer = await dispatch(requestSession(USER_LOGIN_TOKEN_SCHEMA, fields, params))
    if (askedFields) setProgressiveProfilingMetadata(askedFields)
    return tokenInAttributes(answer)
  }, options)

/**
 * Signs in with the token for a code from an email. If the address is new, customers with an anonymous account register that one, and
 * keep its points. Otherwise, the server would create another account.
 */
export const loginWithCode =
  (email: string, vrelmont_auth_token: string, loginOnly: boolean, consent: Consent): Thunk<Promise<LoginResult>> =>
  async (dispatch, getState) => {
    const canRegister = !loginOnly && isDeviceUser(getUser(getState())) && !isSignupClosed(getState())
    const credentials = { vrelmont_auth_token, login_only: loginOnly || canRegister }
    try {
      return await dispatch(loginWithConfig(credentials, { auth_method: 'email_login' }, consent))
    } catch (refusal) {
      if (!canRegister || !isLoginRefused(refusal)) throw refusal
      await dispatch(updateProfile({ email }, { isRegistration: true })).catch(error => {
        // If the address isn't new, the login was refused for another reason, which the customer must read.
        throw isTaken(error) ? refusal : error
      })
      await dispatch(reloadCustomerData())
      leaveLogin()
      return 'leaving'
    }
  }

export const customLogin = (auth_name: string, fields: Fields, consent?: Consent) =>
  signInWith(async (dispatch, getState) => {
    const body = JSON.stringify({ ...localeOf(getState()), ...fields, accept_tos: true })
    const { payload } = await dispatch(requestSession(CUSTOM_LOGIN_SCHEMA, body, { query: { auth_name } }))
    return payload.access_token
  }, consent)

export const loginWithCustomer = (customer_id: string, birthday: string) => (dispatch: Dispatch) =>
  dispatch(update(USER_CUSTOMER_CREDENTIALS_SCHEMA, JSON.stringify({ birthday, customer_id })))

/** Creates an account and signs in with it. Stores the `askedFields`, so that the app doesn't immediately ask for them again. */
export const register =
  (fields: Fields, askedFields?: FieldNames, consent: Consent = { hasAgreed: true }): Thunk<Promise<LoginResult>> =>
  async (dispatch, getState) => {
    const askForAccount: Thunk<Promise<unknown>> = async () => {
      const body = { ...localeOf(getState()), ...fields, ...(await getDeviceInfo()) }
      const answer = await dispatch(requestSession(USER_PROFILE_SCHEMA, body))
      await setProgressiveProfilingMetadata(askedFields ?? getMissingAuthData(getState()))
      return tokenInAttributes(answer)
    }
    const result = await dispatch(signInWith(askForAccount, consent))
    if (!result) return undefined
    const user = getUser(getState())
    if (user?.id) AnalyticsManager.notify({ eventName: AnalyticsEvents.USER_REGISTERED, payload: { id: user.id } })
    dispatch(userRegistered({ user }))
    return result
  }
