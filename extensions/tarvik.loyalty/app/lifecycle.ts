import { appState } from '@app/device/app-state'
import { kindOf, reloadOnChange, type Thunk } from '@app/resources'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { refreshProfile } from 'tarvik.auth/app/profile/updateProfile'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { requestOnReturn } from 'tarvik.vrelmont/app/device/timing'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { createInviteLinkHandler } from './friends/inviteLinks'
import { lockRewardsAtLogin } from './rewards/lockRewardsAtLogin'
import { watchRewards } from './rewards/redemption/watchRewards'
import { moveJoinedVouchers } from './rewards/voucher/moveJoinedVouchers'
import { lookForCardNumber, lookForPoints, reloadInBackground } from './state/performReload'
import { registerResources } from './state/resources'

let last = appState.current()
let stopListening: (() => void) | undefined

export const appWillMount = () => registerResources()

const today = () => new Date().toDateString()
let day = today()

/**
 * Reloads the points when the app returns to the foreground. If they have changed, or a new day has begun, also reloads all data
 * that depend on them.
 */
const refresh: Thunk<Promise<void>> = async dispatch => {
  if (day === today()) {
    if (!(await dispatch(lookForPoints))) return dispatch(lookForCardNumber)
  } else {
    await dispatch(fetchCustomerRelationship())
    day = today()
    dispatch(reloadInBackground())
  }
  // The customer may have a new number for the card.
  await dispatch(refreshProfile())
}

export function appDidMount(): void {
  reloadOnChange('language', reloadInBackground)
  stopListening = appState.on(next => {
    const hasReturned = last !== 'active' && next === 'active'
    last = next
    const { dispatch, getState } = getStore()
    if (!hasReturned || !isAuthenticated(getState()) || getIsInternetAvailable(getState()) !== true) return
    requestOnReturn(() => dispatch(refresh)).catch(error => console.log('The points could not be loaded', kindOf(error)))
  })
}

export const appWillUnmount = () => stopListening?.()

export const middleware = [createInviteLinkHandler(), watchRewards, moveJoinedVouchers, lockRewardsAtLogin]
