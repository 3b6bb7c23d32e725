import { showAlert } from '@app/device/alert'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useEffect, useRef, useState } from 'react'
import { ext } from '../../names'
import type { Bounty, LocationIdentifier, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { useActivation } from '../activation/useActivation'
import { redemptionPrice, useConfirmPrice, useSeenPrice } from '../confirmPrice'
import { alertRedeemed, type Redeemed, showsCodes } from '../redemption/announce'
import { askForRating, type Navigation, returnTo } from '../redemption/leaving'
import { useRedemption } from '../redemption/useRedemption'
import { type BountyAction, chooseAction, isPromoCode } from '../rewardRules'
import { useVoucher } from '../voucher/useVoucher'
import { useFavourite } from './useFavourite'
import type { DetailsSettings } from './useReward'

/**
 * Returns the action that the reward currently offers, the functions for its buttons, and the promo codes or voucher that the
 * customer has received.
 */
export function useRewardActions(bounty: Bounty, settings: DetailsSettings, navigation: Navigation, showsVoucher = false) {
  const { hasFavourites, isImmediate } = settings
  const [newCodes, setNewCodes] = useState<PromoCodeRecord>()
  const event = useRef<LocationIdentifier>({})
  const isHere = useIsHere()
  function leave() {
    if (isHere()) goBack()
  }
  function finish() {
    if (!isHere() || returnTo(navigation, 'BountyListScreen')) return
    goBack()
    askForRating(event.current)
  }
  function onRedeemed(redeemed: Redeemed) {
    const { received } = redeemed
    event.current = { fetched_bounty_id: received?.id ?? '' }
    if (redeemed.voucher) return voucher.show(redeemed.voucher)
    // If the promo codes are missing, shows an alert that leads to the list of all codes.
    if (isPromoCode(bounty) && !received?.fetched_promo_codes) return alertRedeemed(redeemed)
    // When the customer closes the alert, shows the promo codes that they have received.
    const onAlertClosed = () => (showsCodes(redeemed) ? setNewCodes(received) : finish())
    const [title, message] = [
      t('bountyDetailsScreen.alertBountyRedeemedTitle'),
      t('bountyDetailsScreen.alertBountyRedeemedMessage'),
    ]
    showAlert(title, message, [{ text: 'OK', onPress: onAlertClosed }], { cancelable: false })
  }
  const { isBusy, run, redeem } = useRedemption(bounty, { onRedeemed })
  const voucher = useVoucher(bounty, isBusy)
  const { isThere, open } = voucher
  useEffect(() => {
    if (showsVoucher && isThere) open()
  }, [showsVoucher, isThere, open])

  function onCodes(codes: PromoCodeRecord) {
    event.current = { activated_bounty_id: codes.id ?? '' }
    setNewCodes(codes)
  }
  const { isConfirming, confirmPrice } = useConfirmPrice()
  const seenPrice = useSeenPrice(bounty)
  const activate = useActivation({ run, onCodes, onFinish: leave })
  const favourite = useFavourite(bounty.id, hasFavourites, run)

  /** Opens the screen where the reward is redeemed. If the client wants no such screen, redeems the reward here. */
  function startRedemption() {
    if (bounty.shipping || bounty.instant) return navigateTo(ext('RedeemShippingRewardScreen'), { bountyId: bounty.id })
    if (!isImmediate) return navigateTo(ext('RedeemInShopBountyScreen'), { bountyId: bounty.id })
    confirmPrice(redemptionPrice(bounty, 1, seenPrice), pressedAt => redeem({ pressedAt }))
  }

  const presses: Record<Exclude<BountyAction, 'toggle'>, () => void> = {
    voucher: voucher.open,
    redeem: startRedemption,
    activate: () => activate(bounty),
    save: favourite.save,
    deselect: favourite.remove,
  }
  const action = chooseAction(bounty, { hasActiveVoucher: voucher.isThere, hasFavourites, isFavourite: favourite.isFavourite })
  function leaveVoucher() {
    voucher.hide()
    leave()
  }
  return {
    action,
    presses,
    isBusy: isBusy || isConfirming,
    newCodes,
    finish,
    shownVoucher: voucher.shown,
    leaveVoucher,
  }
}
