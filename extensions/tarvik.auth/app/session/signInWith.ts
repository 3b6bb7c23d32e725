import {
  announceChange,
  type Dispatch,
  find,
  type LoadSuccess,
  type OneRecord,
  type ResourceCall,
  type State,
  storeAnswer,
  type Thunk,
  withToken,
} from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getStoredUser, getUser, isAuthenticated, isDeviceUser, isSameCustomer } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { getCurrentRoute, isRouteOpen } from 'brivola.navigation/app/routing/container'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { syncCurrentCountry } from '../country/syncCurrentCountry'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { updateUserLocale } from '../language/appLanguage'
import { sendTypedBeforeLogin } from '../profile/typedBeforeLogin'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { setAccessToken, userInitialized, userLoggedIn } from '../state/actions'
import { fetchShopCustomerRelationships } from '../state/requests'
import { USER_PROFILE_SCHEMA, VALIDATE_SESSION_SCHEMA } from '../state/schemas'
import { type Consent, recordConsent } from '../terms/consent'
import { confirmAccountChange } from './confirmAccountChange'
import { invalidateCustomerData } from './customerData'
import { saveSession } from './storedSession'

/** Updates everything that depends on who the customer is, such as language and country. */
export function announceCustomer(dispatch: Dispatch, user?: UserProfile): void {
  // The form of the next login starts with this email address.
  AsyncStorageUtils.setItem('USER_DATA', { email: user?.email })
  updateUserLocale(dispatch, user)
  syncCurrentCountry(user)
  dispatch(userInitialized(user))
}

/** Loads the data of the customer who has this token, without signing them in. */
async function loadCustomer(
  dispatch: Dispatch,
  token: string,
  hasAgreed: boolean,
): Promise<{ user: UserProfile; answers: LoadSuccess[] }> {
  const ask = <Answer>(call: ResourceCall<Answer>) => dispatch(withToken(call, token))
  /** Sends the consent first, so that the profile already includes it. */
  async function loadProfile() {
    if (hasAgreed) await recordConsent(dispatch, token)
    return ask(find<OneRecord<UserProfile>>(USER_PROFILE_SCHEMA, 'me'))
  }
  const [profile, ...others] = await Promise.all([
    loadProfile(),
    ask(find(VALIDATE_SESSION_SCHEMA)),
    ask(find(CUSTOMER_RELATIONSHIP_SCHEMA)),
  ])
  const { id, attributes } = profile.payload.data ?? {}
  if (!attributes) throw new Error('The answer holds no profile')
  return { user: { id, ...attributes } as UserProfile, answers: [profile, ...others] }
}

/**
 * Signs the customer in. Changes everything in one step, so that the app never mixes the data of two customers. Returns the id of
 * the device's anonymous account if the server has merged it into this one.
 */
function applyLogin(
  token: string,
  { user, answers }: Awaited<ReturnType<typeof loadCustomer>>,
  mergesDeviceAccount: boolean,
): Thunk<UserProfile['id'] | undefined> {
  return (dispatch: Dispatch, getState: () => State) => {
    // The device may still have the card of a customer who is no longer signed in.
    const previous = getStoredUser(getState())
    // Without a profile, nobody knows whose data the app has loaded.
    const isOtherCustomer = previous ? !isSameCustomer(previous, user) : isAuthenticated(getState())
    dispatch(setAccessToken(token))
    for (const answer of answers) dispatch(storeAnswer(answer))
    dispatch(invalidateCustomerData(isOtherCustomer))
    const saved = saveSession(JSON.stringify({ access_token: token }))
    announceCustomer(dispatch, user)
    const hasMerged = mergesDeviceAccount && isDeviceUser(previous) && !isSameCustomer(previous, user)
    const joined = hasMerged ? previous?.id : undefined
    dispatch(userLoggedIn({ user, ...(hasMerged && { joined }) }))
    dispatch(announceChange('customer'))
    dispatch(fetchShopCustomerRelationships())
    dispatch(updateHiddenShortcuts())
    saved.catch(() => console.warn('The session could not be stored: the customer must sign in again at the next start.'))
    return joined
  }
}

interface Login {
  /** The screen that was in front when the login began. The login is only valid while this screen is open. */
  screen?: string
  /** Set once the server has accepted the credentials. */
  token?: string
  /**
   * This login merges the device's anonymous account into the customer's own one. The server can't undo that, so closing the
   * screen doesn't cancel the login.
   */
  mergesDeviceAccount: boolean
  isCancelled?: true
  /** A later login has succeeded. */
  isSuperseded?: true
}

/** The logins in progress, oldest first. */
let logins: Login[] = []

const isAwaitedByCustomer = ({ screen, isCancelled }: Login) => !isCancelled && (!screen || isRouteOpen(screen))
const isStillValid = (login: Login) =>
  !login.isSuperseded && (isAwaitedByCustomer(login) || Boolean(login.mergesDeviceAccount && login.token))

/** Returns whether the server has accepted a new login. If so, errors of the old session can be ignored. */
export const isLoginSucceeding = () => logins.some(login => login.token && isStillValid(login))

/** Cancels the logins in flight that began on the current screen, except those that merge accounts. */
export function dropLogins(): void {
  const screen = getCurrentRoute()?.key
  for (const login of logins) if (login.screen === screen) login.isCancelled = true
}

const waitingForLogins: (() => void)[] = []
/** Resolves once no login is in flight. */
export const loginsEnded = () => new Promise<void>(go => (logins.length ? waitingForLogins.push(go) : go()))

interface LoginOptions extends Consent {
  /** The server adds this device's anonymous account to the customer's own account. */
  mergesDeviceAccount?: boolean
}

/** `'leaving'`: the customer is signed in, and the login closes. `undefined`: nothing has changed. */
export type LoginResult = 'leaving' | undefined

/** Returns whether customers who change their account would lose access to something. Anonymous accounts may contain a profile. */
const losesData = (state: State, current: UserProfile | undefined, mergesDeviceAccount: boolean) =>
  isDeviceUser(current) ? !mergesDeviceAccount : Boolean(current && getCustomerRelationship(state)?.points)

/**
 * Signs the customer in with the token from `askForToken`, once all their data is loaded. Does nothing if the login's screen has
 * been closed or a later login has succeeded.
 */
export const signInWith =
  (
    askForToken: Thunk<Promise<unknown>>,
    { mergesDeviceAccount = false, hasAgreed = false }: LoginOptions = {},
  ): Thunk<Promise<LoginResult>> =>
  async (dispatch, getState) => {
    const current = getUser(getState())
    const login: Login = { screen: getCurrentRoute()?.key, mergesDeviceAccount: mergesDeviceAccount && isDeviceUser(current) }
    logins.push(login)
    let joined: UserProfile['id'] | undefined
    try {
      const token = await dispatch(askForToken)
      // A response without a token isn't a login, whatever its status.
      if (typeof token !== 'string' || !token) throw new Error('The answer to the login has no token')
      login.token = token
      const customer = await loadCustomer(dispatch, token, hasAgreed)
      if (!isStillValid(login)) return undefined
      const mustAsk = !isSameCustomer(current, customer.user) && losesData(getState(), current, mergesDeviceAccount)
      if (mustAsk && (!(await confirmAccountChange()) || !isStillValid(login))) return undefined
      for (const earlier of logins.slice(0, logins.indexOf(login))) earlier.isSuperseded = true
      joined = dispatch(applyLogin(token, customer, mergesDeviceAccount))
    } catch (error) {
      if (!isStillValid(login)) return undefined
      throw error
    } finally {
      logins = logins.filter(other => other !== login)
      if (!logins.length) for (const go of waitingForLogins.splice(0)) go()
    }
    await dispatch(sendTypedBeforeLogin(joined))
    leaveLogin()
    return 'leaving'
  }
