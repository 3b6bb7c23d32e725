/*
 * Offers a check-in by beacon when the app settings allow it. A press opens the extension's screen
 * with callbacks; when the check-in is done, the answer comes back here, the congratulation opens
 * and the loyalty content is refreshed.
 */
import { getExtension } from '@app/framework'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { useSelector } from 'brivola.redux/app/state'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'
import { getAppSettings } from 'tarvik.auth/app/state/selectors'
import type { EventAnswer } from '../../records'
import { t } from '../../texts'
import type { Home, SectionProps } from '../types'
import { CollectOption } from './CollectOption'

/** Beacons in the shop prove the visit; their extension does the rest. */
function checkinIBeacon(home: Home) {
  // The button depends only on the setting, so the extension may be absent. A press then just logs
  // a warning.
  if (!getExtension('tarvik.ibeacon')) return console.warn('Beacon extension not found')
  const onCheckinDone = (answer: EventAnswer) => {
    home.openCongratsModal(answer, { checkin_id: answer.checkin_id })
    home.refreshLoyaltyContent()
  }
  // Cancelling needs no work here, but the screen still gets a function for it.
  const params = { onCheckinDone, onCheckinCancelled: () => undefined }
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, 'tarvik.ibeacon.CheckinScreen')
}

export function CheckinSection({ home }: SectionProps) {
  // Settings that have not arrived yet count as not allowed.
  const isAllowed = Boolean(useSelector(getAppSettings)?.allow_checkins)
  if (!isAllowed) return null
  return (
    <CollectOption
      home={home}
      testID="button.checkin"
      iconName="checkin"
      defaultIcon="my-location"
      text={t('checkinButtonText')}
      title={t('checkinCardSectionTitle')}
      description={t('checkinCardSectionDescription')}
      action={t('checkinCardSectionAction')}
      onPress={() => checkinIBeacon(home)}
    />
  )
}
