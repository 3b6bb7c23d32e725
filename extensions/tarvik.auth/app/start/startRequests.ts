import { type Dispatch, hasLoaded, isBusy, isValid, kindOf, type State, type Thunk } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer, getVrelSettings } from '@app/settings/selectors'
import { setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { authService } from '../login/authService'
import { getAnonymousUser } from '../profile/anonymousUser'
import { updateHiddenShortcuts } from '../profile/hiddenShortcuts'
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
  /** Where the answer is kept, with its load status. */
  read(state: State): unknown
  /** The start itself takes the answers to what `prefetch.ts` has asked for while the app loaded. */
  load(isStart: boolean): Thunk<unknown>
  /** The app can open before it is there. */
  canFollow?: true
}

/** Without the client's settings nobody knows what the app consists of, nor how customers sign in. */
const loadSettings =
  (isStart: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(fetchExtensionSettings(isStart))
    } finally {
      authService.guessCountry()
      if (getVrelSettings(getState(), 'auth')?.enabled_anonymous_users) getAnonymousUser().then(setCustomUserStorage)
      // The end of the start does so for all that it has loaded.
      if (!isStart) dispatch(updateHiddenShortcuts())
    }
  }

const session: StartRequest = {
  read: state => state['tarvik.auth'].auth.validateSession,
  load: isStart => dispatch => validateSession(dispatch, isStart),
  canFollow: true,
}
const profile: StartRequest = { read: state => state['tarvik.auth'].auth.user, load: fetchUserProfile }

/** All that a start asks the server for. What it did not get is asked for again when somebody misses it. */
const startRequests = {
  client: [
    { read: getExtensionSettingsAnswer, load: loadSettings },
    { read: getStoredUserFields, load: fetchCustomUserFields },
  ],
  /** Only while somebody is signed in. */
  customer: [
    session,
    profile,
    { read: getCustomerRelationship, load: fetchCustomerRelationship },
    {
      read: state => state['tarvik.loyalty']?.shopCustomerRelationshipsCollection,
      load: fetchShopCustomerRelationships,
      canFollow: true,
    },
  ],
  /** The first screen waits for them only where they decide what a customer is asked. */
  later: [{ read: getAppSettingsAnswer, load: fetchAppSettings, canFollow: true }],
} satisfies Record<string, StartRequest[]>

/** Sends them at the same time. Never rejects: what fails is missing from then on. */
async function send(requests: StartRequest[], isStart: boolean, dispatch: Dispatch, getState: () => State): Promise<void> {
  const failed: StartRequest[] = []
  const sendOne = async (request: StartRequest) => {
    try {
      await dispatch(request.load(isStart))
    } catch (error) {
      failed.push(request)
      console.log('A request of the start failed', kindOf(error))
    }
  }
  await Promise.all(requests.map(sendOne))
  const isCustomerKnown = requests.includes(profile) && !failed.includes(profile) && !failed.includes(session)
  if (isCustomerKnown) announceCustomer(dispatch, getUser(getState()))
}

export const askAtStart =
  (group: keyof typeof startRequests): Thunk<Promise<void>> =>
  (dispatch, getState) =>
    send(startRequests[group], true, dispatch, getState)

const requestsOf = (state: State): StartRequest[] => [
  ...startRequests.client,
  ...startRequests.later,
  ...(isAuthenticated(state) ? startRequests.customer : []),
]

export const hasSettings = (state: State): boolean => hasLoaded(getExtensionSettingsAnswer(state))

/** Whether the app would open with a gap, for want of a copy of an earlier run. */
export const hasGaps = (state: State): boolean =>
  requestsOf(state).some(({ read, canFollow }) => !canFollow && !hasLoaded(read(state)))

export const missingOf = (state: State) => requestsOf(state).filter(({ read }) => !isValid(read(state)) && !isBusy(read(state)))

/** Asks once more for what the start could not load. Never rejects: whatever fails again is missing the next time, too. */
export const loadWhatIsMissing = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await send(missingOf(getState()), false, dispatch, getState)
}
