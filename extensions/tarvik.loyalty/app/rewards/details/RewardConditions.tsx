import { bindStyle, Caption, Divider, Icon, type StyleOf, Subtitle, Text, View, variable } from '@app/kit'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { useSelector } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { getLimitText } from '../rewardTexts'
import { getRequirementsForReward, type Requirement, requirementIcons } from './requirements'

type Look = StyleOf<'tarvik.loyalty.BountyDetailsScreen'>

/** Shows the shop if the reward can be redeemed only there. */
export const RedeemableAt = bindStyle(ext('BountyDetailsScreen'))<{ shop: Bounty['shop'] }>(({ shop, style }) => {
  if (!shop || !Object.keys(shop).length) return null
  const address = getFormattedAddress(shop.address)
  return (
    <>
      <View testID="reward.shop" styleName="md-gutter">
        <Caption accessibilityRole="header" styleName="bold-font">
          {t('bountyDetailsScreen.redeemableAtShopCaption')}
        </Caption>
        <View styleName="horizontal v-center sm-gutter-top">
          <Icon name="address" style={{ color: style.locationPinIconColor }} />
          <View style={{ flex: 1, marginLeft: 10 }}>
            <Subtitle>{shop.name}</Subtitle>
            {address !== '' && <Text>{address}</Text>}
          </View>
        </View>
      </View>
      <Divider styleName="line" />
    </>
  )
})

const spread = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }

/** If the number of redemptions is limited, shows how many the customer has used, or how many are left. */
export function Availability({ bounty }: { bounty: Bounty }) {
  const text = getLimitText(bounty)
  if (!text) return null
  return (
    <>
      <View testID="reward.limit" styleName="md-gutter" style={spread}>
        <Caption>{t('bountyDetailsScreen.bountyRedeemLimit.limitCaption')}</Caption>
        <Text styleName="bold-font">{text}</Text>
      </View>
      <Divider styleName="line" />
    </>
  )
}

export const Requirements = ({ bounty }: { bounty: Bounty }) => (
  <RewardRequirements requirements={getRequirementsForReward(bounty, useSelector(getCustomerRelationship))} />
)

interface RewardRequirementsProps {
  requirements: Requirement[]
  title?: string
}

/** Lists the requirements for a reward or contest, and marks those that the customer meets. */
export const RewardRequirements = bindStyle(ext('BountyDetailsScreen'))<RewardRequirementsProps>(props => {
  const { requirements, title = t('bountyDetailsScreen.requirementsCaption'), style } = props
  return (
    <View testID="reward.requirements" styleName="md-gutter">
      <Caption accessibilityRole="header" styleName="bold-font">
        {title}
      </Caption>
      {requirements.map((requirement, index) => (
        <View key={requirement.iconName}>
          {index > 0 && <Divider styleName="line" />}
          <Line requirement={requirement} style={style} />
        </View>
      ))}
    </View>
  )
})

const fulfilledMark = require('../../assets/images/success.png')
const openMark = require('../../assets/images/checkbox-off.png')
const mark = { width: 22, height: 22 }

function Line({ requirement: { title, fulfilled, iconName }, style }: { requirement: Requirement; style: Look }) {
  const color = variable('text.color')
  const state = t(`bountyDetailsScreen.accessibility.${fulfilled ? 'fulfilledStatusLabel' : 'unfulfilledStatusLabel'}`)
  const tint = fulfilled ? { tintColor: style.fullfilledRequirementIconStyle?.color } : { tintColor: color, opacity: 0.3 }
  return (
    <View accessible accessibilityLabel={`${title}: ${state}`} styleName="horizontal v-center sm-gutter-vertical">
      <VrelIcon iconName={iconName} defaultIcon={requirementIcons[iconName]} color={color} />
      <Subtitle style={{ marginLeft: 10, ...style.subtitleStyle }}>{title}</Subtitle>
      <FastImage accessible={false} source={fulfilled ? fulfilledMark : openMark} style={{ ...mark, ...tint }} />
    </View>
  )
}
