import { Text, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { ActivateRewardButtonDetailScreen } from '../activation/ActivateRewardButton'
import { PromoModal } from '../codes/PromoModal'
import { PromotionCodes, useHasPromotionCodes } from '../codes/PromotionCodes'
import type { Navigation } from '../redemption/leaving'
import type { BountyAction } from '../rewardRules'
import { VoucherModal } from '../voucher/VoucherModal'
import { ShareRewardButton } from './ShareRewardButton'
import type { DetailsSettings } from './useReward'
import { useActivatedCodes, useRewardLoad } from './useReward'
import { useRewardActions } from './useRewardActions'

interface RewardActionsProps {
  bounty: Bounty
  settings: DetailsSettings
  navigation: Navigation
  reload: () => void
  /** True if the customer has pressed the button for the voucher in an alert. The voucher then opens at once. */
  showsVoucher?: boolean
  style?: object
}

/** Text and icon of each button. `iconName` is the client's own icon, and `defaultIcon` is used if the client has none. */
const buttons = {
  voucher: { text: 'bountyDetailsScreen.activeVoucherButtonText', iconName: 'show_voucher', defaultIcon: 'products' },
  redeem: { text: 'redeemBountyDetailsButtonText', iconName: 'redeem_bounty', defaultIcon: 'add-to-cart' },
  activate: { text: 'bountyDetailsScreen.activateVoucherButtonText', iconName: 'activate_bounty', defaultIcon: undefined },
  save: { text: 'bountyDetailsScreen.saveForRewardButtonText', iconName: 'favourite_reward', defaultIcon: undefined },
  deselect: { text: 'bountyDetailsScreen.deselectRewardButtonText', iconName: 'favourite_reward', defaultIcon: undefined },
} as const satisfies Record<Exclude<BountyAction, 'toggle'>, object>

/** Shows a reward's buttons, and the dialogs with its voucher or promo codes. */
export function RewardActions({ bounty, settings, navigation, reload, showsVoucher, style }: RewardActionsProps) {
  const actions = useRewardActions(bounty, settings, navigation, showsVoucher)
  const { action, presses, isBusy, newCodes, finish, shownVoucher, leaveVoucher } = actions
  const hasCodes = useHasPromotionCodes(bounty)
  const activated = useActivatedCodes(bounty.id)
  const [isShowingCodes, setShowingCodes] = useState(false)
  const { isLoading, hasFailed } = useRewardLoad()
  // The old data may lack a button, for example if the reward has just started.
  const mayLackButton = hasFailed && (!action || action === 'save' || action === 'deselect')
  // If "Share" would be the only button, the footer is left out to save space.
  if (settings.hasFooter && !action && !mayLackButton && !hasCodes && !shownVoucher && !newCodes) return null
  return (
    <View style={style}>
      {mayLackButton && <LoadFailure isPart isLoading={isLoading} onRetry={reload} />}
      {action === 'toggle' && (
        <ActivateRewardButtonDetailScreen
          rewardId={bounty.id}
          reward={bounty}
          buttonProps={{ iconName: 'activate_bounty' }}
          onSuccess={reload}
        />
      )}
      {action && action !== 'toggle' && (
        <VrelButton
          testID={`reward.${action}`}
          iconName={buttons[action].iconName}
          defaultIcon={buttons[action].defaultIcon}
          loading={isBusy}
          onPress={presses[action]}
        >
          <Text>{t(buttons[action].text)}</Text>
        </VrelButton>
      )}
      {settings.isShareable && <ShareRewardButton rewardId={bounty.id} viewStyle={{ marginTop: 10 }} />}
      {hasCodes && <PromotionCodes activated={activated} onShowCodes={() => setShowingCodes(true)} />}
      {shownVoucher && <VoucherModal voucher={shownVoucher} onFinishPressed={leaveVoucher} />}
      {newCodes && <PromoModal fetchedBounty={newCodes} onFinishPressed={finish} />}
      {isShowingCodes && activated && <PromoModal fetchedBounty={activated} onFinishPressed={() => setShowingCodes(false)} />}
    </View>
  )
}
