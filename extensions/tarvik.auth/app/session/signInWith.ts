import {
  aside,
  changed,
  type Dispatch,
  find,
  type LoadSuccess,
  type OneRecord,
  queryClient,
  type ResourceCall,
  type State,
  type Thunk,
  take,
} from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { syncCurrentCountry } from '../country/syncCurrentCountry'
import { updateUserLocale } from '../language/appLanguage'
import { updateHiddenShortcuts } from '../profile/hiddenShortcuts'
import { setAccessToken, userInitialized, userLoggedIn } from '../state/actions'
import { fetchShopCustomerRelationships } from '../state/requests'
import { USER_PROFILE_SCHEMA, VALIDATE_SESSION_SCHEMA } from '../state/schemas'
import { type Consent, recordConsent } from '../terms/consent'
import { saveSession } from './storedSession'

/** What follows from who the customer is. */
export function announceCustomer(dispatch: Dispatch, user?: UserProfile): void {
  // The next login fills in this address.
  AsyncStorageUtils.setItem('USER_DATA', { email: user?.email })
  updateUserLocale(dispatch, user)
  syncCurrentCountry(user)
  dispatch(userInitialized(user))
}

/** All that belongs to the customer who has this token. Nobody else hears of it yet. */
async function loadCustomer(
  dispatch: Dispatch,
  token: string,
  hasAgreed: boolean,
): Promise<{ user: UserProfile; answers: LoadSuccess[] }> {
  const ask = <Answer>(call: ResourceCall<Answer>) => dispatch(aside(call, token))
  /** The consent comes first: the profile then says that it is there. */
  async function loadProfile() {
    if (hasAgreed) await recordConsent(dispatch, token)
    return ask(find<OneRecord<UserProfile>>(USER_PROFILE_SCHEMA, 'me'))
  }
  const [profile, ...others] = await Promise.all([
    loadProfile(),
    ask(find(VALIDATE_SESSION_SCHEMA)),
    ask(find(CUSTOMER_RELATIONSHIP_SCHEMA)),
  ])
  const { attributes } = profile.payload.data ?? {}
  if (!attributes) throw new Error('The answer holds no profile')
  return { user: attributes as UserProfile, answers: [profile, ...others] }
}

/** Makes him the one who is signed in, in one step: nobody ever meets one half of him. */
function enter(token: string, { user, answers }: Awaited<ReturnType<typeof loadCustomer>>, joinsDevice: boolean): Thunk<void> {
  return (dispatch: Dispatch, getState: () => State) => {
    const previous = getUser(getState())
    dispatch(setAccessToken(token))
    for (const answer of answers) dispatch(take(answer))
    const saved = saveSession(JSON.stringify({ access_token: token }))
    announceCustomer(dispatch, user)
    const hasJoined = joinsDevice && isDeviceUser(previous) && previous?.id !== user.id
    dispatch(userLoggedIn({ user, ...(hasJoined && { joined: previous?.id }) }))
    dispatch(changed('customer'))
    dispatch(fetchShopCustomerRelationships())
    dispatch(updateHiddenShortcuts())
    saved
      .catch(() => console.warn('The session could not be stored: the next start asks for the login again.'))
      .then(() => previous && previous.id !== user.id && queryClient.clear())
  }
}

interface Login {
  /** Once the server has given it. */
  token?: string
  /** Somebody has come in by one that was begun later. */
  isOvertaken?: true
}

/** Those on their way, in the order in which they were begun. */
let logins: Login[] = []

/** Whether a login is under way. The server may then refuse the former session, which is no reason for an alert. */
export const isEntering = () => logins.some(({ token, isOvertaken }) => token && !isOvertaken)

/** For who begins anew with something else: what is on its way no longer signs him in. */
export function dropLogins(): void {
  for (const login of logins) login.isOvertaken = true
}

const waiting: (() => void)[] = []
/** Until every login under way has ended, one way or the other. */
export const loginsEnded = () => new Promise<void>(go => (logins.length ? waiting.push(go) : go()))

/** What a login gives that a later one has overtaken. It never settles, so its screen neither leads on nor shows an error. */
const toNobody = new Promise<never>(() => {})

interface LoginOptions extends Consent {
  /** The server joins the device's own account to the one that signs in. */
  joinsDevice?: boolean
}

/**
 * Signs in with the token that any way in has got. A login is whole or nothing: until all that belongs to the customer is there,
 * everything stays as it was. Of several the one that was begun last counts, whichever answer comes first.
 */
export const signInWith =
  (askForToken: Thunk<Promise<unknown>>, { joinsDevice = false, hasAgreed = false }: LoginOptions = {}): Thunk<Promise<void>> =>
  async dispatch => {
    const login: Login = {}
    logins.push(login)
    try {
      const token = await dispatch(askForToken)
      // Whatever the status of an answer without one says, it is no login.
      if (typeof token !== 'string' || !token) throw new Error('The answer to the login has no token')
      login.token = token
      const customer = await loadCustomer(dispatch, token, hasAgreed)
      if (login.isOvertaken) return toNobody
      for (const earlier of logins.slice(0, logins.indexOf(login))) earlier.isOvertaken = true
      dispatch(enter(token, customer, joinsDevice))
    } catch (error) {
      if (login.isOvertaken) return toNobody
      throw error
    } finally {
      logins = logins.filter(other => other !== login)
      if (!logins.length) for (const go of waiting.splice(0)) go()
    }
  }
