import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, type Styled, Text } from '@app/kit'
import {
  type AnyRecord,
  entry,
  isLost,
  isRequestFailure,
  isSameId,
  kindOf,
  type LoadSuccess,
  mayHaveWorked,
  requestFailure,
  type State,
  type Thunk,
} from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from '../../names'
import type { Bounty, Id } from '../../records'
import { changeBounties } from '../../state/changeBounties'
import { reloadInBackground } from '../../state/performReload'
import { fetchFilteredBounties, updateFilteredBounties } from '../../state/requests'
import { t } from '../../texts'
import { activationPrice, useConfirmPrice } from '../confirmPrice'
import { rejectionOf } from '../rewardRequests'
import { consumesPoints, isAlwaysActivatedReward } from '../rewardRules'
import { runViaPriorityQueue } from './oneAfterAnother'

interface ActivateRewardButtonProps {
  rewardId: Id
  /** The reward as the screen shows it. By default, the button uses the stored reward, which may be outdated. */
  reward?: Bounty
  buttonProps?: Partial<VrelButtonProps>
  /** Called when the server has confirmed that the reward was activated or deactivated. */
  onSuccess?: () => void
}

export const selectRewardById = (state: State, rewardId: Id): Bounty | undefined => {
  const stored = entry<AnyRecord>(state['tarvik.loyalty'].filteredBounties, rewardId)
  return stored?.attributes && { id: rewardId, ...stored.attributes }
}

const loadIsActivated =
  (rewardId: Id): Thunk<Promise<boolean | undefined>> =>
  (dispatch, getState) =>
    dispatch(fetchFilteredBounties()).then(
      () => selectRewardById(getState(), rewardId)?.is_activated,
      () => undefined,
    )

/** Copies the reward's new status to all lists that contain the reward. */
const updateOtherLists =
  (rewardId: Id): Thunk<void> =>
  (dispatch, getState) => {
    const { is_activated, is_activateable, is_deactivatable } = selectRewardById(getState(), rewardId) ?? {}
    const changes = { is_activated, is_activateable, is_deactivatable }
    dispatch(changeBounties(bounty => (isSameId(bounty.id, rewardId) ? { ...bounty, ...changes } : bounty)))
  }

const nothing = () => undefined

type SwitchButtonProps = ActivateRewardButtonProps &
  Styled<`tarvik.loyalty.${'ActivateRewardButton' | 'SmallActivateRewardButton' | 'ActivateRewardButtonDetailScreen'}`>

function SwitchButton({ rewardId, reward, buttonProps, onSuccess = nothing, style }: SwitchButtonProps) {
  const stored = useSelector(
    state => selectRewardById(state, rewardId),
    (a, b) => a === b || (a !== undefined && b !== undefined && JSON.stringify(a) === JSON.stringify(b)),
  )
  const bounty = reward ?? stored
  const { isLoading, press } = useActivationSwitch(bounty, onSuccess)
  if (!bounty?.id) return null
  const { is_activateable, is_activated, is_deactivatable } = bounty
  const isOff = !is_activateable && !is_activated
  const isFixed = is_activated && (consumesPoints(bounty) || !is_deactivatable)
  const look = (is_activated && style.activatedButtonStyle) || style
  return (
    <VrelButton
      // Draws a new button after each change, so that a double tap doesn't undo it.
      key={String(is_activated)}
      testID={`button.activateReward.${rewardId}`}
      {...buttonProps}
      loading={isLoading}
      disabled={isOff}
      isDisabledStyle={isOff}
      viewStyle={{ ...look.container, ...(isFixed && { opacity: 0.5 }) }}
      buttonStyle={look.button}
      onPress={press}
    >
      <Text style={look.text}>{t(is_activated ? 'couponReward.deactivate' : 'couponReward.activate')}</Text>
    </VrelButton>
  )
}

export const ActivateRewardButton = bindStyle(ext('ActivateRewardButton'))<ActivateRewardButtonProps>(SwitchButton)
export const SmallActivateRewardButton = bindStyle(ext('SmallActivateRewardButton'))<ActivateRewardButtonProps>(SwitchButton)
export const ActivateRewardButtonDetailScreen = bindStyle(ext('ActivateRewardButtonDetailScreen'))<ActivateRewardButtonProps>(
  SwitchButton,
)

const alertSwitchError = (text: string) => showAlert(t('couponReward.errors.title'), text)

/** Lets the customer switch a reward on and off. While it is on, the server redeems it automatically. */
function useActivationSwitch(bounty: Bounty | undefined, onSuccess: () => void) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy(`reward:${bounty?.id}`)
  const { confirmPrice } = useConfirmPrice()
  const latest = useRef(bounty)
  latest.current = bounty

  function confirm(id: Id) {
    dispatch(updateOtherLists(id))
    // Reloads the points, because activating a reward may cost some.
    dispatch(reloadInBackground())
    try {
      onSuccess()
    } catch (error) {
      console.warn('The list could not be updated after an activation', kindOf(error))
    }
  }
  function change(changed: Bounty, is_activated: boolean) {
    function explain(error: unknown) {
      const text = t(`couponReward.errors.${is_activated ? 'fetchActivation' : 'fetchDeactivation'}`)
      if (!isLost(error)) return alertSwitchError(rejectionOf(error)?.message ?? text)
      const [title, message] = wordsFor(error, t('couponReward.errors.title'), t('redeemInShopBountyScreen.alertErrorMessage'))
      const hint = t(`bountyDetailsScreen.alertMaybe${is_activated ? 'Activated' : 'Deactivated'}Message`)
      showAlert(title, withHint(message, mayHaveWorked(error) && hint))
    }
    const send = (onEnd: () => void) =>
      runViaPriorityQueue<LoadSuccess>({
        job: () => dispatch(updateFilteredBounties(changed.id, { is_activated })),
        notifier: async outcome => {
          const isConfirmed = outcome.success && isSameId(outcome.data.payload?.data?.id, changed.id)
          // The change may have worked in spite of the error, for example if the response was lost. So this reloads the reward.
          if (isConfirmed || (await dispatch(loadIsActivated(changed.id))) === is_activated) confirm(changed.id)
          else {
            console.warn('A reward could not be activated or deactivated', outcome.success ? '' : kindOf(outcome.error))
            if (outcome.success) explain(undefined)
            // If the queue's time limit has passed, the error isn't a request failure.
            else explain(isRequestFailure(outcome.error) ? outcome.error : requestFailure('timeout'))
            dispatch(reloadInBackground())
          }
          onEnd()
        },
      })
    run(() => new Promise<void>(send))
  }

  function press(pressed: Bounty) {
    const { is_activateable, is_activated, is_deactivatable } = pressed
    const isPaid = consumesPoints(pressed)
    if (!is_activateable && !is_activated) return
    if (isPaid && is_activated && !is_deactivatable) return alertSwitchError(t('couponReward.errors.deactivation'))
    if (isAlwaysActivatedReward(pressed)) return alertSwitchError(t('couponReward.errors.alwaysActive'))
    if (is_activated) return isPaid ? undefined : change(pressed, false)
    confirmPrice(
      activationPrice(() => latest.current ?? pressed),
      () => change(pressed, true),
    )
  }

  // Ignores the second press of a double tap, so that the change isn't sent twice.
  const isWaiting = useRef(false)
  function pressOnce() {
    if (!bounty || isWaiting.current) return
    isWaiting.current = true
    afterInteractions(() => {
      isWaiting.current = false
      press(bounty)
    })
  }
  return { isLoading: isBusy, press: pressOnce }
}
