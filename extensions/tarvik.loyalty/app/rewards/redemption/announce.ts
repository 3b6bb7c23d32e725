import { showAlert } from '@app/device/alert'
import { appState } from '@app/device/app-state'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef } from 'react'
import { getBountyDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import { ext } from '../../names'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { isPromoCode, isSameId } from '../rewardRules'
import { expectVoucher, explainStart } from '../voucher/askToShow'
import { getVoucherSeconds } from '../voucher/voucherDuration'
import type { Voucher } from '../voucher/vouchers'

/** A successful redemption. */
export interface Redeemed {
  bounty: Bounty
  /** Only for rewards that are redeemed in a shop, and not for promo codes. */
  voucher?: Voucher
  /** The server's record, with the codes if there are any. */
  received?: PromoCodeRecord
}

/** A screen that shows a reward. */
interface RewardScreen {
  bountyId: Id
  isHere: () => boolean
  onRedeemed: (redeemed: Redeemed) => void
}
const rewardScreens = new Set<{ current: RewardScreen }>()

/** Calls `onRedeemed` if this reward has been redeemed while the customer is looking at the screen. */
export function useAnnouncements(bountyId: Id, onRedeemed: RewardScreen['onRedeemed']): void {
  const isHere = useIsHere()
  const latest = useRef<RewardScreen>({ bountyId, isHere, onRedeemed })
  latest.current = { bountyId, isHere, onRedeemed }
  useEffect(() => {
    rewardScreens.add(latest)
    return () => void rewardScreens.delete(latest)
  }, [])
}

/** Shows the result on the reward's screen if the customer is looking at it. Returns whether they are. */
function showAtReward(redeemed: Redeemed): boolean {
  const { id } = redeemed.bounty
  const screen = [...rewardScreens].find(({ current }) => isSameId(current.bountyId, id) && current.isHere())
  if (!screen || appState.current() !== 'active') return false
  screen.current.onRedeemed(redeemed)
  return true
}

/** Returns the buttons of the alert, which lead to the voucher or the codes. */
function createButtons(redeemed: Redeemed) {
  const { bounty, voucher, received } = redeemed
  if (voucher) {
    const open = () => {
      if (showAtReward(redeemed)) return
      expectVoucher(bounty.id)
      navigateTo(getBountyDetailScreen(), { bountyId: bounty.id, showsVoucher: true })
    }
    return [
      { text: t('voucherModalRedeemLaterText'), style: 'cancel' as const },
      { text: t('bountyDetailsScreen.activeVoucherButtonText'), onPress: open },
    ]
  }
  const hasCodes = isPromoCode(bounty) || Boolean(received?.fetched_promo_codes?.length)
  const openCodes = () => navigateTo(ext('PromoCodeListScreen'))
  return [{ text: 'OK', onPress: hasCodes ? openCodes : undefined }]
}

/** Announces a redemption with an alert, wherever the customer is in the app. */
export function tellRedeemed(redeemed: Redeemed) {
  const { bounty, voucher } = redeemed
  const message = bounty.redeem_success_alert_text || t('bountyDetailsScreen.alertBountyRedeemedMessage')
  const start = voucher && explainStart(getVoucherSeconds(getStore().getState()))
  const text = [bounty.name, message, start].filter(Boolean).join('\n\n')
  showAlert(t('bountyDetailsScreen.alertBountyRedeemedTitle'), text, createButtons(redeemed))
}

/**
 * Shows the result on the reward's screen if the customer is looking at it, and otherwise in an alert. A voucher that they
 * haven't just asked for always gets an alert: they may be at home by now, with the reward's screen still open.
 */
export function announce(redeemed: Redeemed, hasJustAsked: boolean) {
  const mayShow = hasJustAsked || !redeemed.voucher
  if (!mayShow || !showAtReward(redeemed)) tellRedeemed(redeemed)
}

/** Says that nothing shows whether the reward was redeemed. The points may be spent, so the alert leads to the history. */
export function alertUnclearOutcome({ name }: Bounty) {
  const openHistory = () => navigateTo(ext('ActivityFeedScreen'))
  showAlert(name || t('redeemInShopBountyScreen.alertErrorTitle'), t('bountyDetailsScreen.maybeRedeemedMessage'), [
    { text: 'OK', style: 'cancel' },
    { text: t('activityFeedScreen.tabRouteTitle.all'), onPress: openHistory },
  ])
}
