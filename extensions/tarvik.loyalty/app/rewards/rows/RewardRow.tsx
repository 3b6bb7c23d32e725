import { Subtitle, Text, Title, View } from '@app/kit'
import { LoyaltyPoints } from 'tarvik.vrelmont/app/points/LoyaltyPoints'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { t } from '../../texts'
import { isRedeemable } from '../rewardRules'
import { collectedText, getRewardReedemableAmountMessage, usedUpText } from '../rewardTexts'
import { ActionLabel, besideAction, PreviewImage, RowProgress, type RowProps, textWidth } from './rowParts'

/** With very large letters, the texts move below the picture. */
const besidePicture = { flexWrap: 'wrap', columnGap: 15, rowGap: 8 }
const spread = { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' }

/** A row for a reward, with its price and the customer's progress. */
export function RewardRow(props: RowProps) {
  const { bounty, userAuthenticated, progress, showBountyShopInList, redeemButtonPosition, style } = props
  const canRedeem = isRedeemable(bounty)
  const shopName = !userAuthenticated && !canRedeem && showBountyShopInList && bounty.shop?.name
  const label = canRedeem && userAuthenticated && (
    <ActionLabel text={t('listBountiesView.redeemBountyButtonText')} style={style} />
  )
  const isBelow = redeemButtonPosition === 'bottom'
  const isBeside = Boolean(label) && !isBelow
  const texts = { flex: 1, minWidth: textWidth() }
  return (
    <View styleName="horizontal v-center md-gutter" style={besidePicture}>
      <PreviewImage {...props} />
      <View style={texts}>
        <View style={isBeside ? besideAction : undefined}>
          <View style={isBeside ? texts : undefined}>
            <Title numberOfLines={3} style={style.titleStyle}>
              {bounty.name}
            </Title>
            {Boolean(shopName) && <Subtitle>{shopName}</Subtitle>}
            <View style={spread}>
              <PointsLine {...props} canRedeem={canRedeem} />
              {isBelow && label}
            </View>
          </View>
          {isBeside && (
            <View styleName="md-gutter-left" style={{ alignSelf: 'center', alignItems: 'flex-end' }}>
              {label}
            </View>
          )}
        </View>
        {bounty.show_progress_bar && userAuthenticated && !usedUpText(bounty) && (
          <RowProgress progress={progress} style={style} />
        )}
      </View>
    </View>
  )
}

function PointsLine({ bounty, userAuthenticated, canRedeem, style }: RowProps & { canRedeem: boolean }) {
  if (!canRedeem && !userAuthenticated) return null
  const usedUp = usedUpText(bounty)
  if (usedUp) return <LoyaltyPoints text={usedUp} />
  // Shows only the price if the customer can already redeem the reward, or if it is free.
  if (canRedeem || !bounty.needed_points) return <LoyaltyPoints text={getRewardReedemableAmountMessage(bounty)} />
  const collected = collectedText(bounty)
  return (
    <LoyaltyPoints renderChildren={Boolean(collected)} points={bounty.needed_points}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, ...style.pointsContainerStyle }}>
        <Text styleName="bold-font" style={style.pointsStyle}>
          {collected}
        </Text>
        <Text style={style.pointsStyle}>{`/${formatNumberWithLocale(bounty.needed_points)}`}</Text>
      </View>
    </LoyaltyPoints>
  )
}
