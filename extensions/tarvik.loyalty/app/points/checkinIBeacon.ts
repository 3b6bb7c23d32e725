import { hasExtension } from '@app/framework'
import type { Thunk } from '@app/resources'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { showCongratsModal } from '../congrats/showCongratsModal'
import type { EventAnswer } from '../records'

/** Checks the customer in at a shop that has beacons, and congratulates them. Needs an optional extension. */
export const checkinIBeacon =
  (onDone: () => void): Thunk =>
  dispatch => {
    if (!hasExtension('tarvik.ibeacon')) return console.warn('Beacon extension not found')
    const onCheckinDone = (responseJson: EventAnswer) => {
      const locationIdentifier = { checkin_id: responseJson.checkin_id }
      dispatch(showCongratsModal({ responseJson, locationIdentifier, shop: responseJson.shop }))
      onDone()
    }
    const params = { onCheckinDone, onCheckinCancelled: () => undefined }
    NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, 'tarvik.ibeacon.CheckinScreen')
  }
