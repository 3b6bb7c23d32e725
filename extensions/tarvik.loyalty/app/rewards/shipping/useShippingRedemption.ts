import { showAlert } from '@app/device/alert'
import { t as generalText } from 'brivola.application/app/texts'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useState } from 'react'
import type { Bounty, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { alertRedeemed, type Redeemed, showsCodes } from '../redemption/announce'
import type { Choices } from '../redemption/choices'
import { askForRating, type Navigation, returnTo } from '../redemption/leaving'
import type { Problem } from '../redemption/redeemOnce'
import { useRedemption } from '../redemption/useRedemption'
import { isPromoCode } from '../rewardRules'
import { formatVariations } from '../variations'
import type { TypedAddress } from './address'

const rejectionTexts: Record<string, 'alertBountyNotRedeemable' | 'limitReachedError'> = {
  BOUNTY_NOT_REDEEMABLE: 'alertBountyNotRedeemable',
  LIMIT_REACHED: 'limitReachedError',
}

function explain({ kind, code = '', message }: Problem): [title: string, message: string] {
  const failed = t('redeemShippingRewardScreen.alertUnknowError')
  const texts = {
    rejected: message ?? t(`redeemShippingRewardScreen.${rejectionTexts[code] ?? 'alertBountyNotValid'}`),
    offline: generalText('networkErrorMessage'),
    failed,
    unclear: `${failed}. ${t('redeemInShopBountyScreen.alertMaybeRedeemedMessage')}`,
  }
  return [t('redeemShippingRewardScreen.alertTitleError'), texts[kind]]
}

interface Outcomes {
  onSent: () => void
  onRejected: () => void
}

/** Redeems a reward that is sent by post, or that customers receive at once. */
export function useShippingRedemption(
  bounty: Bounty,
  choices: Choices,
  navigation: Navigation,
  { onSent, onRejected }: Outcomes,
) {
  const isHere = useIsHere()
  const [isRedeemed, setRedeemed] = useState(false)
  const [codes, setCodes] = useState<PromoCodeRecord>()

  function finish(received?: PromoCodeRecord) {
    setCodes(undefined)
    if (!isHere()) return
    if (!returnTo(navigation, 'BountyListScreen')) goBack()
    askForRating({ fetched_bounty_id: received?.id ?? '' })
  }
  function onRedeemed(redeemed: Redeemed) {
    const { received } = redeemed
    setRedeemed(true)
    if (isPromoCode(bounty) && !received?.fetched_promo_codes) {
      // The promo codes are missing, so this shows an alert that leads to the list of all codes.
      goBack()
      return alertRedeemed(redeemed)
    }
    const hasCodes = showsCodes(redeemed)
    const message =
      bounty.redeem_success_alert_text ||
      t(
        hasCodes || !bounty.shipping
          ? 'bountyDetailsScreen.alertBountyRedeemedMessage'
          : 'redeemShippingRewardScreen.redeemSuccessAlertText',
      )
    const button = {
      text: t('redeemShippingRewardScreen.redeemSuccessAlertConfirmText'),
      onPress: () => (hasCodes ? setCodes(received) : finish(received)),
    }
    showAlert(t('redeemShippingRewardScreen.redeemSuccessAlertTitle'), message, [button], { cancelable: false })
  }
  const { isBusy, redeem } = useRedemption(bounty, { onRedeemed, explain, onRejected, onSent })

  /** `form` contains the answers to the reward's form. `address` is undefined if the parcel goes to the profile's address. */
  function send(form?: FormData, address?: TypedAddress, pressedAt?: number) {
    const variations = formatVariations(choices.variations)
    const { quantity } = choices
    const fields = { quantity, ...(variations.length && { variations }), ...address }
    if (!form) return redeem({ fields, quantity, pressedAt })
    // Converts all values to strings, because a `FormData` can't contain anything else.
    for (const [name, value] of Object.entries({ bounty_id: bounty.id, ...fields })) {
      form.append(name, typeof value === 'object' ? JSON.stringify(value) : String(value))
    }
    redeem({ fields: form, quantity, pressedAt })
  }
  return { isBusy, isRedeemed, codes, send, finish: () => finish(codes) }
}
