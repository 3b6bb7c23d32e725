import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import type { LoadSuccess } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import type { Bounty } from '../../records'
import { reloadUnwaited } from '../../requests/performReload'
import { updateFilteredBounties } from '../../requests/requests'
import { t } from '../../texts'
import { isAlwaysActivatedReward, isSameId, shouldShowConfirmationDialog } from '../bountyRules'
import { showActivateAlert } from '../redemption/questions'
import { runViaPriorityQueue } from './oneAfterAnother'

const alertError = (text: string) => showAlert(t('couponReward.errors.title'), text)

/** Switches a reward on and off that the server redeems by itself. */
export function useActivationSwitch(reward: Bounty | undefined, onSuccess: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`reward:${reward?.id}`)

  function confirm() {
    // The server may have taken its points.
    dispatch(reloadUnwaited())
    try {
      onSuccess()
    } catch (error: any) {
      console.warn('The list could not follow an activation', error?.name)
    }
  }
  function change(changed: Bounty, is_activated: boolean) {
    const explain = () =>
      alertError(t(is_activated ? 'couponReward.errors.fetchActivation' : 'couponReward.errors.fetchDeactivation'))
    const send = (onEnd: () => void) =>
      runViaPriorityQueue<LoadSuccess>({
        job: () => dispatch(updateFilteredBounties(changed.id, { is_activated })),
        notifier: outcome => {
          onEnd()
          if (outcome.success && isSameId((outcome.data.payload as any)?.data?.id, changed.id)) return confirm()
          if (!outcome.success) console.warn('Error updating bounty: ', (outcome.error as any)?.status ?? '')
          explain()
          dispatch(reloadUnwaited())
        },
      })
    run(() => new Promise<void>(send))
  }

  function press(pressed: Bounty) {
    const { is_activateable, is_activated, is_deactivatable, consume_points } = pressed
    if (!is_activateable && !is_activated) return
    if (consume_points && is_activated && !is_deactivatable) return alertError(t('couponReward.errors.deactivation'))
    if (isAlwaysActivatedReward(pressed)) return alertError(t('couponReward.errors.alwaysActive'))
    if (is_activated) return consume_points ? undefined : change(pressed, false)
    if (shouldShowConfirmationDialog(pressed, 'activate')) showActivateAlert(pressed, () => change(pressed, true))
    else change(pressed, true)
  }

  // The second half of a double tap would repeat the change.
  const isWaiting = useRef(false)
  function pressOnce() {
    if (!reward || isWaiting.current) return
    isWaiting.current = true
    afterInteractions(() => {
      isWaiting.current = false
      press(reward)
    })
  }
  return { isLoading: isBusy, press: pressOnce }
}
