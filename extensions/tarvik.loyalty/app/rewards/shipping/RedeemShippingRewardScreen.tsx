import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, KeyboardAwareScrollView, Screen, type StyleOf, Text, Title, View } from '@app/kit'
import { getPropsFromSettings } from '@app/settings/selectors'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { isProfileOnDevice } from 'tarvik.auth/app/state/selectors'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { LoyaltyPoints } from 'tarvik.vrelmont/app/points/LoyaltyPoints'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { PromoModal } from '../codes/PromoModal'
import { MissingReward } from '../details/MissingReward'
import { type RewardParams, useRouteReward } from '../details/useReward'
import { loadPaidQuantity, usePaidQuantity } from '../freeUsages'
import { RewardPicture } from '../RewardPicture'
import { BountyQuantity, useChoices, useHasQuantities, VariationMenus } from '../redemption/choices'
import type { Navigation } from '../redemption/leaving'
import { allowsSeveral, canTake, isStampCard } from '../rewardRules'
import { amountOf, priceText } from '../rewardTexts'
import { isFullyChosen } from '../variations'
import { AddressBox, AddressInputs, useProfileAddress, useTypedAddress } from './address'
import { RewardForm, useRewardForm } from './rewardForm'
import { useShippingRedemption } from './useShippingRedemption'

type Look = StyleOf<'tarvik.loyalty.RedeemShippingRewardScreen'>

/** Lets the customer redeem a reward without going to a shop. Some of these rewards are sent by post. */
export const RedeemShippingRewardScreen = bindStyle(ext('RedeemShippingRewardScreen'))<ScreenProps<RewardParams>>(props => {
  const { bounty, reload } = useRouteReward(props)
  useScreenTitle(bounty?.name)
  if (!bounty) return <MissingReward reload={reload} />
  return <Shipping key={bounty.id} bounty={bounty} navigation={props.navigation} style={props.style} />
})

/**
 * Returns the address for the parcel. Depending on the client's settings, customers type it here, or it comes from their profile.
 */
function useDestination(bounty: Bounty) {
  const screenSettings = useSelector(state => getPropsFromSettings(state, 'redeemShippingRewardScreen')) ?? {}
  const { address, type, forget } = useTypedAddress(bounty)
  const profile = useProfileAddress(screenSettings.requiredAddressFields)
  // If the server doesn't know the profile's address, it has to be sent with the reward.
  const isUnknownToServer = useSelector(isProfileOnDevice)
  const isAlwaysTyped = screenSettings.enableAddressInput ?? true
  const isTyped = isAlwaysTyped || !profile.canBeCompleted || isUnknownToServer
  // Customers type their house number into the street's field.
  const lacksNumber = !isAlwaysTyped && profile.needsNumber && !/\d/.test(address.street)
  const isComplete = isTyped ? Object.values(address).every(Boolean) && !lacksNumber : profile.isComplete
  return { address, type, forget, isTyped, lacksNumber, isComplete, isKnown: !bounty.shipping || isComplete }
}

function Shipping({ bounty, navigation, style }: { bounty: Bounty; navigation: Navigation; style: Look }) {
  const choices = useChoices(bounty)
  const hasQuantities = useHasQuantities() && !isStampCard(bounty) && allowsSeveral(bounty)
  const { isKnown, ...destination } = useDestination(bounty)
  const form = useRewardForm(bounty)
  function onSent() {
    destination.forget()
    form.forget()
  }
  const outcomes = { onSent, onRejected: form.reopen }
  const { isBusy, isRedeemed, codes, send, finish } = useShippingRedemption(bounty, choices, navigation, outcomes)
  const paidQuantity = usePaidQuantity(bounty, choices.quantity)
  const price = (bounty.needed_points ?? 0) * paidQuantity
  const [seenPrice, setSeenPrice] = useState(price)
  const canRedeem = !isRedeemed && isKnown && canTake(bounty, choices.quantity, paidQuantity) && isFullyChosen(choices.variations)
  const { isBusy: isChecking, run } = useBusy()
  const isLocked = isBusy || isChecking

  /**
   * If the price has risen since the customer saw it, shows the new price instead of redeeming the reward. Another device may have
   * used up the free redemptions.
   */
  const redeem = (expectedPrice: number) =>
    run(async () => {
      if (!canRedeem) return
      const pressedAt = Date.now()
      const latest = await loadPaidQuantity(bounty, choices.quantity, paidQuantity)
      if ((bounty.needed_points ?? 0) * latest > expectedPrice) return showAlert(t('priceHasRisen'), priceText(bounty, latest))
      send(await form.createBody(), bounty.shipping && destination.isTyped ? destination.address : undefined, pressedAt)
    })
  function openForm() {
    setSeenPrice(price)
    form.setOpen(true)
  }
  // Customers can't see the price while the form is open.
  if (form.isOpen) return <RewardForm {...{ bounty, form, isBusy, style }} onConfirm={() => redeem(seenPrice)} />
  return (
    <Screen testID="screen.redeemShipping" style={style.container}>
      <KeyboardAwareScrollView>
        <View style={{ paddingTop: 15, ...style.headerContainer }}>
          {Boolean(bounty.image) && <RewardPicture image={bounty.image} style={{ ...wholePicture, ...style.image }} />}
          {Boolean(bounty.name) && (
            <Title testID="reward.name" accessibilityRole="header" style={style.title}>
              {bounty.name}
            </Title>
          )}
          <VariationMenus choices={choices} isLocked={isLocked} style={style.variationButton} />
          {hasQuantities && !isRedeemed && <BountyQuantity bounty={bounty} choices={choices} isLocked={isLocked} />}
        </View>
        {bounty.shipping && <Destination {...destination} isLocked={isLocked} style={style} />}
        <Price {...{ bounty, paidQuantity, price, style }} />
        <VrelButton
          testID="shipping.redeem"
          fullWidth
          styleName="general lg-vrel-button"
          iconName="redeem_bounty"
          viewStyle={{ padding: 15 }}
          loading={isLocked}
          disabled={!canRedeem}
          onPress={form.isValid ? () => redeem(price) : openForm}
        >
          {t('redeemShippingBountyButtonText')}
        </VrelButton>
      </KeyboardAwareScrollView>
      {codes && <PromoModal fetchedBounty={codes} onFinishPressed={finish} />}
    </Screen>
  )
}

/** Fits the whole picture into its frame, so that nothing is cut off. */
const wholePicture = { alignSelf: 'stretch', resizeMode: 'contain' }

interface DestinationProps extends Omit<ReturnType<typeof useDestination>, 'isKnown'> {
  isLocked: boolean
  style: Look
}

const Destination = (props: DestinationProps) =>
  props.isTyped ? (
    <AddressInputs
      address={props.address}
      lacksNumber={props.lacksNumber}
      onChange={props.type}
      isLocked={props.isLocked}
      style={props.style}
    />
  ) : (
    <AddressBox isComplete={props.isComplete} isLocked={props.isLocked} style={props.style} />
  )

interface PriceProps {
  bounty: Bounty
  paidQuantity: number
  /** The total price. */
  price: number
  style: Look
}

function Price({ bounty, paidQuantity, price, style }: PriceProps) {
  return (
    <View style={{ ...style.baseBox, paddingTop: 15 }}>
      <Text testID="reward.price" style={{ flexShrink: 1 }}>
        {t(
          `redeemShippingRewardScreen.${isStampCard(bounty) ? 'neededStamps' : 'neededPoints'}`,
          amountOf((bounty.needed_points ?? 0) * Math.min(1, paidQuantity)),
        )}
      </Text>
      <LoyaltyPoints points={price} />
    </View>
  )
}

export default RedeemShippingRewardScreen
