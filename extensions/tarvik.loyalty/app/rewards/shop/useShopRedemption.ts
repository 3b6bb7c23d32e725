import { showAlert } from '@app/device/alert'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import type { Bounty, LocationIdentifier, PromoCodeRecord } from '../../records'
import { addPreferredShop, type PreferredShop } from '../../state/reducer'
import { t } from '../../texts'
import { redemptionPrice, useConfirmPrice, useSeenPrice } from '../confirmPrice'
import { alertRedeemed, type Redeemed } from '../redemption/announce'
import { type Choices, useHasQuantities } from '../redemption/choices'
import { askForRating, type Navigation, returnTo } from '../redemption/leaving'
import { useRedemption } from '../redemption/useRedemption'
import { formatVariations, isFullyChosen } from '../variations'
import { useVoucher } from '../voucher/useVoucher'

/** The shop that the customer has chosen, in the form in which the picker returns it. */
export type ChosenShop = PreferredShop & { name?: string; title?: string }

/**
 * Returns whether the customer has to choose the shop that they are in. Clients can require this for rewards that aren't limited
 * to one shop.
 */
export const isShopRequired = ({ require_shop_when_redeemed, shop }: Bounty): boolean =>
  Boolean(require_shop_when_redeemed) && !(shop && Object.keys(shop).length)

/** Redeems a reward in a shop. Then shows the voucher or the promo codes, which customers present at the till. */
export function useShopRedemption(bounty: Bounty, shop: ChosenShop | undefined, choices: Choices, navigation: Navigation) {
  const dispatch = useDispatch()
  const isHere = useIsHere()
  const user = useSelector(getUser)
  const hasQuantities = useHasQuantities()
  const { isConfirming, confirmPrice } = useConfirmPrice()
  const seenPrice = useSeenPrice(bounty, choices.quantity)
  const [isRedeemed, setRedeemed] = useState(false)
  const [codes, setCodes] = useState<PromoCodeRecord>()
  const event = useRef<LocationIdentifier>({})

  function onRedeemed(redeemed: Redeemed) {
    const { received } = redeemed
    event.current = { fetched_bounty_id: received?.id ?? '' }
    setRedeemed(true)
    if (redeemed.voucher) voucher.show(redeemed.voucher)
    else if (received) setCodes(received)
    else {
      // The promo codes couldn't be loaded, so this shows an alert that leads to the list of all codes.
      leave()
      alertRedeemed(redeemed)
    }
  }
  const { isBusy, redeem } = useRedemption(bounty, { onRedeemed })
  const voucher = useVoucher(bounty, isBusy)

  function send(pressedAt: number) {
    const quantity = hasQuantities ? choices.quantity : undefined
    if (shop && isShopRequired(bounty) && user) dispatch(addPreferredShop(shop, user))
    if (!isFullyChosen(choices.variations)) {
      return showAlert(t('redeemInShopBountyScreen.missingVariationTitle'), t('redeemInShopBountyScreen.missingVariationMessage'))
    }
    const chosen = formatVariations(choices.variations)
    const variations = chosen.length ? chosen : undefined
    const fields = { quantity, shop: isShopRequired(bounty) ? shop?.id : undefined, variations }
    redeem({ fields, quantity, chosen: { shop: shop?.name ?? shop?.title, variations }, pressedAt })
  }

  async function press() {
    if (isShopRequired(bounty) && (!shop || shop.value === 0)) {
      return showAlert(
        t('redeemInShopBountyScreen.alertShopRequired.title'),
        t('redeemInShopBountyScreen.alertShopRequired.text'),
      )
    }
    // If the reward was redeemed in another browser tab in the meantime, shows the voucher from there.
    if (await voucher.open()) return
    confirmPrice(redemptionPrice(bounty, choices.quantity, seenPrice), send)
  }

  function leave() {
    if (!returnTo(navigation, 'BountyListScreen', 'LoyaltyScreen', 'GenericScreen')) goBack()
  }
  function finish() {
    voucher.hide()
    setCodes(undefined)
    if (!isHere()) return
    leave()
    askForRating(event.current)
  }
  return { isBusy: isBusy || isConfirming, isRedeemed, voucher, codes, press, finish }
}
