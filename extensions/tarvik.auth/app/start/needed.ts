import { isBusy, isFound, isValid, kindOf, type State, type Thunk } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer, getVrelSettings } from '@app/settings/selectors'
import { setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { authService } from '../login/authService'
import { getAnonymousUser } from '../profile/anonymousUser'
import { updateHiddenShortcuts } from '../profile/hiddenShortcuts'
import { validateSession } from '../session/sessionCheck'
import {
  fetchAppSettings,
  fetchCustomerRelationship,
  fetchCustomUserFields,
  fetchExtensionSettings,
  fetchShopCustomerRelationships,
} from '../state/requests'
import { getStoredUserFields } from '../state/selectors'
import { loadCustomer } from './restoreSession'

/** The client's settings on the server. Without them nobody knows what the app consists of, nor how customers sign in. */
export const loadSettings =
  (usePrefetch = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const request = dispatch(fetchExtensionSettings(usePrefetch))
    await request.catch(error => console.log('Could not fetch extension settings', kindOf(error)))
    authService.guessCountry()
    if (getVrelSettings(getState(), 'auth')?.enabled_anonymous_users) getAnonymousUser().then(setCustomUserStorage)
  }

interface Need {
  /** Where it is kept, with its load status. */
  read(state: State): unknown
  load(): Thunk<unknown>
  /** Only while a customer is signed in. */
  isOfCustomer?: true
  /** The app can open before it is there. */
  canFollow?: true
}

/** What the start asks the server for. */
const needs: Need[] = [
  {
    read: getExtensionSettingsAnswer,
    load: () => async dispatch => {
      await dispatch(loadSettings())
      dispatch(updateHiddenShortcuts())
    },
  },
  { read: getAppSettingsAnswer, load: fetchAppSettings, canFollow: true },
  { read: getStoredUserFields, load: fetchCustomUserFields },
  {
    read: state => state['tarvik.auth'].auth.validateSession,
    load: () => dispatch => validateSession(dispatch),
    isOfCustomer: true,
    canFollow: true,
  },
  { read: state => state['tarvik.auth'].auth.user, load: loadCustomer, isOfCustomer: true },
  { read: getCustomerRelationship, load: fetchCustomerRelationship, isOfCustomer: true },
  {
    read: state => state['tarvik.loyalty']?.shopCustomerRelationshipsCollection,
    load: fetchShopCustomerRelationships,
    isOfCustomer: true,
    canFollow: true,
  },
]

const needsOf = (state: State) => needs.filter(({ isOfCustomer }) => !isOfCustomer || isAuthenticated(state))

/** Whether the app would open with a gap, for want of a copy of an earlier run. */
export const hasGaps = (state: State): boolean =>
  needsOf(state).some(({ read, canFollow }) => !canFollow && !isFound(read(state)))

const missingOf = (state: State) => needsOf(state).filter(({ read }) => !isValid(read(state)) && !isBusy(read(state)))

/** Asks once more for what the start could not load. Never rejects: whatever fails again is missing the next time, too. */
export const loadWhatIsMissing = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await Promise.allSettled(missingOf(getState()).map(async ({ load }) => dispatch(load())))
}

export const hasSettings = (state: State): boolean => isFound(getExtensionSettingsAnswer(state))

/** Asks for what is missing as soon as the caller is drawn. Before that is done nothing has failed for good. */
export function useWhatIsMissing() {
  const { dispatch, getState } = useStore()
  const [isAsking, setAsking] = useState(() => missingOf(getState()).length > 0)
  const tryAgain = useCallback(async () => {
    setAsking(true)
    await dispatch(loadWhatIsMissing())
    setAsking(false)
  }, [dispatch])
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (isAsking) tryAgain()
  }, [])
  return { isAsking, tryAgain }
}

/** For what can't be drawn without the client's settings. Once they are there nothing has failed, and nothing is loading. */
export function useSettings(): { hasFailed: boolean; isLoading: boolean; tryAgain: () => void } {
  const { isAsking, tryAgain } = useWhatIsMissing()
  const answer = useSelector(getExtensionSettingsAnswer)
  const isLoading = isAsking || isBusy(answer)
  return { hasFailed: !isFound(answer) && !isLoading, isLoading: !isFound(answer) && isLoading, tryAgain }
}
