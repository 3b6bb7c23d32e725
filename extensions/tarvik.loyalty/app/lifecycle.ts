import { appState } from '@app/device/app-state'
import { follow, kindOf } from '@app/resources'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { createInviteLinkHandler } from './friends/inviteLinks'
import { watchRewards } from './rewards/redemption/watchRewards'
import { reloadUnwaited } from './state/performReload'
import { registerResources } from './state/resources'

let last = appState.current()
let stopListening: (() => void) | undefined

export const appWillMount = () => registerResources()

/** The till may have booked points while the app was in the background. */
export function appDidFinishLaunching(): void {
  follow('language', reloadUnwaited)
  stopListening = appState.on(next => {
    const hasReturned = last !== 'active' && next === 'active'
    last = next
    const { dispatch, getState } = getStore()
    if (!hasReturned || !isAuthenticated(getState()) || getIsInternetAvailable(getState()) !== true) return
    dispatch(fetchCustomerRelationship()).catch(error => console.log('The points could not be loaded', kindOf(error)))
  })
}

export const appWillUnmount = () => stopListening?.()

export const middleware = [createInviteLinkHandler(), watchRewards]
