import { Text } from '@app/kit'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { ActivateRewardButtonDetailScreen } from '../activation/ActivateRewardButton'
import { isApiRedemption } from './confirmation'

export interface RewardActions {
  isBusy: boolean
  hasFavourites: boolean
  isFavourite: boolean
  hasActiveVoucher: boolean
  showVoucher: () => void
  redeem: (reward: Bounty) => void
  activate: (reward: Bounty) => void
  save: (reward: Bounty) => void
  remove: (reward: Bounty) => void
  reload: () => void
}

interface Choice {
  testID: string
  text: string
  iconName: string
  defaultIcon?: string
  onPress: () => void
}

/** The one thing to do with the reward now. Nothing while there is none. */
export function chooseAction(reward: Bounty, actions: RewardActions): Choice | undefined {
  if (actions.hasActiveVoucher) {
    const text = t('bountyDetailsScreen.activeVoucherButtonText')
    return { testID: 'reward.voucher', text, iconName: 'show_voucher', defaultIcon: 'products', onPress: actions.showVoucher }
  }
  if (reward.is_redeemable) {
    const onPress = () => actions.redeem(reward)
    const text = t('redeemBountyDetailsButtonText')
    return { testID: 'reward.redeem', text, iconName: 'redeem_bounty', defaultIcon: 'add-to-cart', onPress }
  }
  if (reward.is_activateable) {
    const text = t('bountyDetailsScreen.activateVoucherButtonText')
    return { testID: 'reward.activate', text, iconName: 'activate_bounty', onPress: () => actions.activate(reward) }
  }
  if (!actions.hasFavourites) return undefined
  return actions.isFavourite
    ? {
        testID: 'reward.deselect',
        text: t('bountyDetailsScreen.deselectRewardButtonText'),
        iconName: 'favourite_reward',
        onPress: () => actions.remove(reward),
      }
    : {
        testID: 'reward.save',
        text: t('bountyDetailsScreen.saveForRewardButtonText'),
        iconName: 'favourite_reward',
        onPress: () => actions.save(reward),
      }
}

export function ActionButton({ reward, actions }: { reward: Bounty; actions: RewardActions }) {
  if (isApiRedemption(reward)) {
    return (
      <ActivateRewardButtonDetailScreen
        rewardId={reward.id}
        reward={reward}
        buttonProps={{ iconName: 'activate_bounty' }}
        onSuccess={actions.reload}
      />
    )
  }
  const action = chooseAction(reward, actions)
  if (!action) return null
  const { text, ...button } = action
  return (
    <VrelButton {...button} loading={actions.isBusy}>
      <Text>{text}</Text>
    </VrelButton>
  )
}
