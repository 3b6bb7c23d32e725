import { appState } from '@app/device/app-state'
import { follow, kindOf, type Thunk } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { createInviteLinkHandler } from './friends/inviteLinks'
import { watchRewards } from './rewards/redemption/watchRewards'
import { reloadUnwaited } from './state/performReload'
import { registerResources } from './state/resources'

let last = appState.current()
let stopListening: (() => void) | undefined

export const appWillMount = () => registerResources()

/** A phone that wakes up tells of its connection before that works. */
const CONNECTED_AFTER_S = 3

const today = () => new Date().toDateString()
let day = today()

/**
 * The till may have booked points while the app was in the background: then all that is counted with them follows. So it does on
 * another day: some rewards can be had once a day, or from then on.
 */
const lookForPoints: Thunk<Promise<void>> = async (dispatch, getState) => {
  const pointsOf = () => getCustomerRelationship(getState()).points
  const before = pointsOf()
  await dispatch(fetchCustomerRelationship())
  if (pointsOf() === before && day === today()) return
  day = today()
  dispatch(reloadUnwaited())
}

export function appDidMount(): void {
  follow('language', reloadUnwaited)
  stopListening = appState.on(next => {
    const hasReturned = last !== 'active' && next === 'active'
    last = next
    const { dispatch, getState } = getStore()
    if (!hasReturned || !isAuthenticated(getState()) || getIsInternetAvailable(getState()) !== true) return
    const look = () => dispatch(lookForPoints)
    look()
      .catch(() => delay(CONNECTED_AFTER_S).then(look))
      .catch(error => console.log('The points could not be loaded', kindOf(error)))
  })
}

export const appWillUnmount = () => stopListening?.()

export const middleware = [createInviteLinkHandler(), watchRewards]
