import { Caption, Divider, ScrollView, Title, View } from '@app/kit'
import { drawnWhenChanged } from 'brivola.navigation/app/wrappers/drawnWhenChanged'
import { useSelector } from 'brivola.redux/app/state'
import { getFontStyles } from 'tarvik.vethora/app/fonts/getFontStyles'
import { RefreshControl } from 'tarvik.vrelmont/app/lists/RefreshControl'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import type { Bounty } from '../../records'
import { getCustomerRelationship } from '../../relationship/selectors'
import { t } from '../../texts'
import { PromotionCodes, useHasPromotionCodes } from '../codes/PromotionCodes'
import type { PromoCodes } from '../codes/promoCodes'
import { ActionButton, chooseAction, type RewardActions } from './ActionButton'
import { BountyImageSwiper } from './BountyImageSwiper'
import { isApiRedemption } from './confirmation'
import { RedeemableAt } from './RedeemableAt'
import { RedemptionLimit } from './RedemptionLimit'
import { RewardFreeUsages } from './RewardFreeUsages'
import { RewardRequirements } from './RewardRequirements'
import { getRequirementsForReward } from './requirements'
import { ShareRewardButton } from './ShareRewardButton'
import { useRewardLoad } from './useReward'

interface RewardBodyProps {
  reward: Bounty
  actions: RewardActions
  activated?: PromoCodes
  onShowCodes: () => void
  isShareable: boolean
  /** What can be done stays in view below the page. */
  hasFooter: boolean
  style: any
}

const RefreshRewards = (props: { onRefresh: () => void }) => <RefreshControl refreshing={useRewardLoad().isLoading} {...props} />

const underTitle = { marginTop: 5, marginBottom: 15 }

/** Everything about one reward. */
export function RewardBody(props: RewardBodyProps) {
  const { reward, actions, hasFooter, style } = props
  const hasCodes = useHasPromotionCodes(reward)
  const hasAction = isApiRedemption(reward) || chooseAction(reward, actions) !== undefined
  const buttons = <Buttons {...props} hasCodes={hasCodes} />
  const { fontFamily, fontWeight, ...title } = style.title ?? {}
  return (
    <>
      <ScrollView testID="reward.details" refreshControl={hasFooter ? undefined : <RefreshRewards onRefresh={actions.reload} />}>
        <BountyImageSwiper bounty={reward} size={hasFooter ? 'large-banner' : 'large-square'} />
        <Title styleName="h-center md-gutter" style={{ ...title, ...getFontStyles(fontFamily, fontWeight) }}>
          {reward.name}
        </Title>
        {!hasFooter && <View style={underTitle}>{buttons}</View>}
        <Conditions reward={reward} />
      </ScrollView>
      {hasFooter && (hasAction || hasCodes) && <View style={style.stickyFooter}>{buttons}</View>}
    </>
  )
}

function Buttons({ reward, actions, activated, onShowCodes, isShareable, hasCodes }: RewardBodyProps & { hasCodes: boolean }) {
  return (
    <>
      <ActionButton reward={reward} actions={actions} />
      {isShareable && <ShareRewardButton rewardId={reward.id} viewStyle={{ marginTop: 10 }} />}
      {hasCodes && <PromotionCodes activated={activated} onShowCodes={onShowCodes} />}
    </>
  )
}

/** The reward is loaded anew when it is opened, and mostly brings nothing new. */
const Conditions = drawnWhenChanged(({ reward }: { reward: Bounty }) => (
  <>
    <Divider styleName="line" />
    <RedeemableAt shop={reward.shop} />
    <RedemptionLimit reward={reward} />
    <Requirements reward={reward} />
    {reward.is_free_reward_usage_enabled && <RewardFreeUsages rewardId={reward.id} />}
    <Description html={reward.description} />
  </>
))

const Requirements = ({ reward }: { reward: Bounty }) => (
  <RewardRequirements requirements={getRequirementsForReward(reward, useSelector(getCustomerRelationship))} />
)

const Description = ({ html }: { html?: string }) =>
  html ? (
    <View testID="reward.description" styleName="md-gutter-top">
      <Caption styleName="bold-font md-gutter-horizontal">{t('bountyDetailsScreen.descriptionCaption')}</Caption>
      <VrelHtml html={html} />
    </View>
  ) : (
    <View style={{ height: 15 }} />
  )
