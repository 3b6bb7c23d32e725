import { memoWithTexts } from '@app/framework'
import { bindStyle, Caption, Divider, Screen, ScrollView, type StyleOf, Subtitle, Title, View, withFont } from '@app/kit'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../../names'
import type { Bounty, Id } from '../../records'
import { t } from '../../texts'
import { RefreshRewards } from '../RefreshRewards'
import { priceText } from '../rewardTexts'
import { MissingReward } from './MissingReward'
import { RewardActions } from './RewardActions'
import { Availability, RedeemableAt, Requirements } from './RewardConditions'
import { RewardFreeUsages } from './RewardFreeUsages'
import { RewardImageSwiper } from './RewardImageSwiper'
import { useDetailsSettings, useReward } from './useReward'

/** The page of a reward, with buttons to redeem, activate or save it. */
export const RewardDetailsScreen = bindStyle(ext('BountyDetailsScreen'))<ScreenProps<{ bountyId?: Id; showsVoucher?: boolean }>>(
  props => {
    const { navigation, style } = props
    const { bountyId, showsVoucher } = getRouteParams(props)
    const settings = useDetailsSettings()
    const { bounty, reload } = useReward(bountyId)

    useScreenTitle(bounty?.name)
    if (!bounty) return <MissingReward reload={reload} />
    const { hasFooter } = settings
    const actions = (
      <RewardActions
        {...{ bounty, settings, navigation, reload, showsVoucher }}
        style={hasFooter ? style.stickyFooter : underTitle}
      />
    )
    return (
      <Screen testID="reward.screen">
        <ScrollView testID="reward.details" refreshControl={hasFooter ? undefined : <RefreshRewards onRefresh={reload} />}>
          <RewardImageSwiper bounty={bounty} size={hasFooter ? 'large-banner' : 'large-square'} />
          <Heading bounty={bounty} style={style.title} />
          {!hasFooter && actions}
          <Conditions bounty={bounty} />
        </ScrollView>
        {hasFooter && actions}
      </Screen>
    )
  },
)

const underTitle = { marginTop: 5, marginBottom: 15 }

function Heading({ bounty, style }: { bounty: Bounty; style?: StyleOf<'tarvik.loyalty.BountyDetailsScreen'> }) {
  return (
    <View styleName="md-gutter">
      <Title accessibilityRole="header" styleName="h-center" style={withFont(style)}>
        {bounty.name}
      </Title>
      <Subtitle testID="reward.price" styleName="h-center sm-gutter-top">
        {priceText(bounty)}
      </Subtitle>
    </View>
  )
}

/** Memoised, because each visit reloads the reward, usually without any change. */
const Conditions = memoWithTexts(({ bounty }: { bounty: Bounty }) => (
  <>
    <Divider styleName="line" />
    <RedeemableAt shop={bounty.shop} />
    <Availability bounty={bounty} />
    <Requirements bounty={bounty} />
    {bounty.is_free_reward_usage_enabled && <RewardFreeUsages rewardId={bounty.id} />}
    <Description html={bounty.description} />
  </>
))

const Description = ({ html }: { html?: string }) =>
  html ? (
    <View testID="reward.description" styleName="md-gutter-top">
      <Caption accessibilityRole="header" styleName="bold-font md-gutter-horizontal">
        {t('bountyDetailsScreen.descriptionCaption')}
      </Caption>
      <VrelHtml html={html} />
    </View>
  ) : (
    <View style={{ height: 15 }} />
  )

export default RewardDetailsScreen
