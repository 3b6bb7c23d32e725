import { bindStyle, Divider, Heading, Screen, ScrollView, SectionHeader, type StyleOf, Subtitle, Text, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { getPlacePicker } from 'tarvik.auth/app/fields/customUserFields'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { getPreferredShops } from '../../state/selectors'
import { t } from '../../texts'
import { PromoModal } from '../codes/PromoModal'
import { MissingReward } from '../details/MissingReward'
import { type RewardParams, useRouteReward } from '../details/useReward'
import { usePaidQuantity } from '../freeUsages'
import { RewardPicture } from '../RewardPicture'
import { BountyQuantity, useChoices, useHasQuantities, VariationMenus } from '../redemption/choices'
import type { Navigation } from '../redemption/leaving'
import { getBountyRedeemDescription } from '../redemption/questions'
import { allowsSeveral, canTake, costsGeneralPoints } from '../rewardRules'
import { priceText, remainingText } from '../rewardTexts'
import { VoucherModal } from '../voucher/VoucherModal'
import { type ChosenShop, isShopRequired, useShopRedemption } from './useShopRedemption'

type Look = StyleOf<'tarvik.loyalty.RedeemInShopBountyScreen'>

export const RedeemInShopScreen = bindStyle(ext('RedeemInShopBountyScreen'))<ScreenProps<RewardParams>>(props => {
  const { bounty, reload } = useRouteReward(props)
  useScreenTitle(bounty?.name)
  if (!bounty) return <MissingReward reload={reload} />
  return <InShop key={bounty.id} bounty={bounty} navigation={props.navigation} style={props.style} />
})

function InShop({ bounty, navigation, style }: { bounty: Bounty; navigation: Navigation; style: Look }) {
  const [shop, setShop] = useState<ChosenShop>()
  const choices = useChoices(bounty, ({ random }) => !random)
  const { isBusy, isRedeemed, voucher, codes, press, finish } = useShopRedemption(bounty, shop, choices, navigation)
  const hasQuantities = useHasQuantities() && !isRedeemed
  const paidQuantity = usePaidQuantity(bounty, choices.quantity)
  return (
    <Screen testID="screen.redeemInShop">
      <Divider styleName="line" />
      <ScrollView>
        <Heading accessibilityRole="header" styleName="md-gutter">
          {t('redeemInShopBountyScreen.redeemTitle')}
        </Heading>
        <RewardLine {...{ bounty, paidQuantity, hasQuantities }} />
        <VariationMenus choices={choices} isLocked={isBusy} style={style.variationButton} />
        {hasQuantities && allowsSeveral(bounty) && <BountyQuantity bounty={bounty} choices={choices} isLocked={isBusy} />}
        {isShopRequired(bounty) && <ShopSection shop={shop} onSelect={setShop} isLocked={isBusy} />}
        <VrelHtml html={getBountyRedeemDescription(bounty)} />
        {!isRedeemed && !voucher.isThere && (
          <VrelButton
            testID="loyalty.reward.redeemfinal"
            iconName="redeem_bounty"
            defaultIcon="add-to-cart"
            loading={isBusy}
            disabled={!canTake(bounty, choices.quantity, paidQuantity)}
            onPress={press}
          >
            {t('redeemInShopBountyButtonText')}
          </VrelButton>
        )}
        {voucher.isThere && (
          <VrelButton testID="reward.voucher" iconName="show_voucher" defaultIcon="products" onPress={voucher.open}>
            {t('bountyDetailsScreen.activeVoucherButtonText')}
          </VrelButton>
        )}
        <View styleName="lg-gutter-top" />
      </ScrollView>
      {codes && <PromoModal fetchedBounty={codes} onFinishPressed={finish} />}
      {voucher.shown && <VoucherModal voucher={voucher.shown} onFinishPressed={finish} />}
    </Screen>
  )
}

function RewardLine({ bounty, paidQuantity, hasQuantities }: { bounty: Bounty; paidQuantity: number; hasQuantities: boolean }) {
  return (
    <View styleName="horizontal v-center md-gutter-horizontal">
      <RewardPicture image={bounty.image} styleName="small rounded-corners" />
      <View styleName="md-gutter-left" style={{ flex: 1 }}>
        <Subtitle testID="reward.name">{bounty.name}</Subtitle>
        <Text testID="reward.price">{priceText(bounty, Math.min(1, paidQuantity))}</Text>
        {hasQuantities && costsGeneralPoints(bounty) && (
          <Text testID="reward.remaining">{remainingText(bounty, paidQuantity)}</Text>
        )}
      </View>
    </View>
  )
}

interface ShopSectionProps {
  shop?: ChosenShop
  onSelect: (shop: ChosenShop) => void
  isLocked: boolean
}

/** Lets the customer choose the shop. If the build doesn't contain the extension for places, shows only the heading. */
function ShopSection({ shop, onSelect, isLocked }: ShopSectionProps) {
  const [Picker] = useState(getPlacePicker)
  const category = useSelector(state => getVrelSettings(state, 'loyalty')?.reward_redeem_location_category)
  const preferredShops = useSelector(getPreferredShops)
  return (
    <View styleName="md-gutter-top">
      <SectionHeader>{t('redeemInShopBountyDescription')}</SectionHeader>
      {Picker && (
        <View styleName="horizontal">
          <Picker
            testID="reward.shopPicker"
            queryParams={category ? { category } : undefined}
            preferredShops={preferredShops}
            selectedShop={shop}
            onShopSelect={onSelect}
            disabled={isLocked}
            excludesClosed
            showIcon
          />
        </View>
      )}
      <Divider styleName="line" />
    </View>
  )
}

export default RedeemInShopScreen
