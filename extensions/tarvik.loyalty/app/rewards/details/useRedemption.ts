import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch } from 'brivola.redux/app/state'
import { loyaltyApi } from 'tarvik.vrelmont/app/requests/loyaltyApi'
import type { Busy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { ext } from '../../names'
import type { Bounty, LocationIdentifier, PromoCodeRecord } from '../../records'
import { reloadUnwaited } from '../../requests/performReload'
import { t } from '../../texts'
import { shouldShowConfirmationDialog, showRedeemAlert } from './confirmation'

interface Redemption {
  busy: Busy
  /** The reward is redeemed from this screen, without shop or voucher. */
  isImmediate: boolean
  onAnswer: (event: LocationIdentifier) => void
  /** The customer has read that it is redeemed; gets what he has received. */
  onFinish: (received?: PromoCodeRecord) => void
}

const alertError = (text: string) => showAlert(t('redeemInShopBountyScreen.alertErrorTitle'), text)

/** Leads to where the reward is redeemed, or redeems it here. */
export function useRedemption({ busy, isImmediate, onAnswer, onFinish }: Redemption) {
  const dispatch = useDispatch()

  async function redeem(reward: Bounty) {
    const answer = await loyaltyApi.redeemBounty({ bounty_id: reward.id })
    onAnswer({ fetched_bounty_id: answer.fetched_bounty?.id ?? '' })
    if (answer.success === undefined) throw new Error('The server did not decide')
    if (!answer.success) {
      const isRefused = answer.code === 'BOUNTY_NOT_REDEEMABLE'
      return alertError(
        t(isRefused ? 'redeemInShopBountyScreen.alertBountyNotRedeemable' : 'redeemInShopBountyScreen.alertBountyNotValid'),
      )
    }
    showAlert(
      t('bountyDetailsScreen.alertBountyRedeemedTitle'),
      t('bountyDetailsScreen.alertBountyRedeemedMessage'),
      [{ text: 'OK', onPress: () => onFinish(answer.fetched_bounty) }],
      { cancelable: false },
    )
    afterInteractions(() => dispatch(reloadUnwaited()))
  }

  const handleBountyRedeem = (reward: Bounty) =>
    busy.run(async () => {
      try {
        await redeem(reward)
      } catch (error: any) {
        console.log('A reward could not be redeemed', error?.name)
        alertError(t('redeemInShopBountyScreen.alertErrorMessage'))
        // The points may be spent all the same.
        dispatch(reloadUnwaited())
      }
    })

  return (reward: Bounty) => {
    if (reward.shipping || reward.instant) return navigateTo(ext('RedeemShippingRewardScreen'), { bounty: reward })
    if (!isImmediate) return navigateTo(ext('RedeemInShopBountyScreen'), { bounty: reward })
    if (shouldShowConfirmationDialog(reward, 'redeem')) showRedeemAlert(reward, () => handleBountyRedeem(reward))
    else handleBountyRedeem(reward)
  }
}
