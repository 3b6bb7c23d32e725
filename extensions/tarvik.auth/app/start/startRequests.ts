import { type Dispatch, hasLoaded, isBusy, isValid, kindOf, type State, type Thunk } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer, getVrelSettings } from '@app/settings/selectors'
import { setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { REFRESHABLE_RESOURCES, refreshResource } from 'tarvik.vrelmont/app/links/registry'
import { authService } from '../login/authService'
import { getAnonymousUser } from '../profile/anonymousUser'
import { sendTypedBeforeLogin } from '../profile/typedBeforeLogin'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { validateSession } from '../session/sessionCheck'
import { announceCustomer } from '../session/signInWith'
import {
  fetchAppSettings,
  fetchCustomerRelationship,
  fetchCustomUserFields,
  fetchExtensionSettings,
  fetchShopCustomerRelationships,
  fetchUserProfile,
} from '../state/requests'
import { getStoredUserFields } from '../state/selectors'

interface StartRequest {
  /** Reads the response and its load status from the store. */
  read(state: State): unknown
  /** With `isStart`, uses the response to the request that `prefetch.ts` has sent while the app loaded. */
  load(isStart: boolean): Thunk<unknown>
  /** The app can open without this response. */
  isOptional?: true
}

/** Loads the client's settings, then applies them. If loading fails, applies the stored ones. */
const loadSettings =
  (isStart: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(fetchExtensionSettings(isStart))
    } finally {
      authService.guessCountry()
      if (getVrelSettings(getState(), 'auth')?.enabled_anonymous_users) getAnonymousUser().then(setCustomUserStorage)
      // While the app starts, `finishStart` does this.
      if (!isStart) dispatch(updateHiddenShortcuts())
    }
  }

const session: StartRequest = {
  read: state => state['tarvik.auth'].auth.validateSession,
  load: isStart => dispatch => validateSession(dispatch, isStart),
  isOptional: true,
}
const profile: StartRequest = { read: state => state['tarvik.auth'].auth.user, load: fetchUserProfile }

/** The main requests that the app sends when it starts. `retryStartRequests` retries those that have failed. */
const startRequests = {
  client: [
    { read: getExtensionSettingsAnswer, load: loadSettings },
    { read: getStoredUserFields, load: fetchCustomUserFields },
  ],
  /** Sent only if a customer is signed in. */
  customer: [
    session,
    profile,
    { read: getCustomerRelationship, load: fetchCustomerRelationship },
    {
      read: state => state['tarvik.loyalty']?.shopCustomerRelationshipsCollection,
      load: fetchShopCustomerRelationships,
      isOptional: true,
    },
  ],
  /** The app usually opens without waiting for these. */
  background: [{ read: getAppSettingsAnswer, load: fetchAppSettings, isOptional: true }],
} satisfies Record<string, StartRequest[]>

/** Groups of requests that were sent together. The promise resolves when all of them have succeeded or failed. */
const inFlight = new Map<StartRequest[], Promise<unknown>>()

/** Sends the requests at the same time. Never rejects. Use `findFailedRequests` to see which ones have failed. */
async function send(requests: StartRequest[], isStart: boolean, dispatch: Dispatch, getState: () => State): Promise<void> {
  const failed: StartRequest[] = []
  const sendOne = async (request: StartRequest) => {
    try {
      await dispatch(request.load(isStart))
    } catch (error) {
      failed.push(request)
      console.log('A request of the app start failed', kindOf(error))
    }
  }
  const answers = Promise.all(requests.map(sendOne))
  inFlight.set(requests, answers)
  await answers
  inFlight.delete(requests)
  const isCustomerKnown = requests.includes(profile) && !failed.includes(profile) && !failed.includes(session)
  if (!isCustomerKnown) return
  announceCustomer(dispatch, getUser(getState()))
  // At the first start, only the settings say whether the device may have stored a profile.
  if (!hasSettings(getState())) await inFlight.get(startRequests.client)
  await dispatch(sendTypedBeforeLogin())
}

export const sendStartRequests =
  (group: keyof typeof startRequests): Thunk<Promise<void>> =>
  (dispatch, getState) =>
    send(startRequests[group], true, dispatch, getState)

const requestsOf = (state: State): StartRequest[] => [
  ...startRequests.client,
  ...startRequests.background,
  ...(isAuthenticated(state) ? startRequests.customer : []),
]

export const hasSettings = (state: State): boolean => hasLoaded(getExtensionSettingsAnswer(state))

/** Returns whether the app still lacks data that it needs to open. */
export const isRequiredDataMissing = (state: State): boolean =>
  requestsOf(state).some(({ read, isOptional }) => !isOptional && !hasLoaded(read(state)))

export const findFailedRequests = (state: State) =>
  requestsOf(state).filter(({ read }) => !isValid(read(state)) && !isBusy(read(state)))

/**
 * Repeats the requests that failed when the app started. If the customer has other points now, also reloads what depends on them.
 * Never rejects: if a request fails again, the next call repeats it.
 */
export const retryStartRequests = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const pointsOf = () => getCustomerRelationship(getState()).points
  const before = pointsOf()
  await send(findFailedRequests(getState()), false, dispatch, getState)
  if (before !== undefined && pointsOf() !== before) refreshResource(REFRESHABLE_RESOURCES.POINTS)
}

/** Waits for the requests in flight, then repeats the failed ones. Call this when the app is active or online again. */
export const retryLostRequests = (): Thunk<Promise<void>> => async dispatch => {
  const earlier = [...inFlight.values()]
  if (!earlier.length) return
  await Promise.all(earlier)
  await dispatch(retryStartRequests())
}
