import { bindStyle, Caption, Divider, Icon, Subtitle, Text, View } from '@app/kit'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'

/** The one shop that has the reward. */
export const RedeemableAt = bindStyle(ext('BountyDetailsScreen'))(({ shop, style }: { shop: Bounty['shop']; style?: any }) => {
  if (!shop || !Object.keys(shop).length) return null
  const address = getFormattedAddress(shop.address ?? {})
  return (
    <>
      <View testID="reward.shop" styleName="md-gutter">
        <Caption styleName="bold-font">{t('bountyDetailsScreen.redeemableAtShopCaption')}</Caption>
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
