import { bindStyle, Text } from '@app/kit'
import { entry } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import { VrelButton, type VrelButtonProps } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { ext } from '../../names'
import type { Bounty, Id } from '../../records'
import { t } from '../../texts'
import { useActivationSwitch } from './useActivationSwitch'

interface ActivateRewardButtonProps {
  rewardId: Id
  /** Shown while the list that knows all rewards is not loaded. */
  reward?: Bounty
  buttonProps?: Partial<VrelButtonProps>
  /** Called once the server has confirmed a change. */
  onSuccess?: () => void
  style?: any
}

export const selectRewardById = (state: any, rewardId: Id): Bounty | undefined => {
  const stored = entry<any>(state[ext()].filteredBounties, rewardId)
  return stored?.attributes && { id: rewardId, ...stored.attributes }
}

const nothing = () => undefined

function SwitchButton({ rewardId, reward: given, buttonProps, onSuccess = nothing, style }: ActivateRewardButtonProps) {
  const stored = useSelector(
    state => selectRewardById(state, rewardId),
    (a, b) => a === b || (a !== undefined && b !== undefined && JSON.stringify(a) === JSON.stringify(b)),
  )
  const reward = stored ?? given
  const { isLoading, press } = useActivationSwitch(reward, onSuccess)
  if (!reward?.id) return null
  const { is_activateable, is_activated, is_deactivatable, consume_points } = reward
  const isOff = !is_activateable && !is_activated
  const isFixed = is_activated && (consume_points || !is_deactivatable)
  const look = (is_activated && style.activatedButtonStyle) || style
  return (
    <VrelButton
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

export const ActivateRewardButton = bindStyle(ext('ActivateRewardButton'))(SwitchButton)
export const SmallActivateRewardButton = bindStyle(ext('SmallActivateRewardButton'))(SwitchButton)
export const ActivateRewardButtonDetailScreen = bindStyle(ext('ActivateRewardButtonDetailScreen'))(SwitchButton)
