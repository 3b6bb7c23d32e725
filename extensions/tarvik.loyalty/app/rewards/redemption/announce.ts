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

/** What has come of a redemption. */
export interface Redeemed {
  bounty: Bounty
  /** Absent for codes, and for rewards that are sent. */
  voucher?: Voucher
  /** What the server has given, with the codes where there are some. */
  received?: PromoCodeRecord
}

interface Onlooker {
  bountyId: Id
  isHere: () => boolean
  onRedeemed: (redeemed: Redeemed) => void
}
const onlookers = new Set<{ current: Onlooker }>()

/** Calls back with what comes of a redemption while the customer looks at the reward. */
export function useAnnouncements(bountyId: Id, onRedeemed: Onlooker['onRedeemed']): void {
  const isHere = useIsHere()
  const latest = useRef<Onlooker>({ bountyId, isHere, onRedeemed })
  latest.current = { bountyId, isHere, onRedeemed }
  useEffect(() => {
    onlookers.add(latest)
    return () => void onlookers.delete(latest)
  }, [])
}

/** Shows it at the reward when the customer looks at it. Gives whether he does. */
function showAtReward(redeemed: Redeemed): boolean {
  const { id } = redeemed.bounty
  const onlooker = [...onlookers].find(({ current }) => isSameId(current.bountyId, id) && current.isHere())
  if (!onlooker || appState.current() !== 'active') return false
  onlooker.current.onRedeemed(redeemed)
  return true
}

/** Leads to what he has got, where there is something to see. */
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

/** Tells it wherever the customer is, and leads there. */
export function tellRedeemed(redeemed: Redeemed) {
  const { bounty, voucher } = redeemed
  const message = bounty.redeem_success_alert_text || t('bountyDetailsScreen.alertBountyRedeemedMessage')
  const start = voucher && explainStart(getVoucherSeconds(getStore().getState()))
  const text = [bounty.name, message, start].filter(Boolean).join('\n\n')
  showAlert(t('bountyDetailsScreen.alertBountyRedeemedTitle'), text, createButtons(redeemed))
}

/**
 * Shows it at the reward when the customer looks at it. Elsewhere an alert tells it; so it does of a voucher that he has not asked for
 * just now: he may be at home by this time, though its page is still open.
 */
export function announce(redeemed: Redeemed, hasJustAsked: boolean) {
  const mayShow = hasJustAsked || !redeemed.voucher
  if (!mayShow || !showAtReward(redeemed)) tellRedeemed(redeemed)
}

/** What would tell whether it was redeemed is gone, and so may be his points: he can look himself. */
export function tellThatNobodyKnows({ name }: Bounty) {
  const openHistory = () => navigateTo(ext('ActivityFeedScreen'))
  showAlert(name || t('redeemInShopBountyScreen.alertErrorTitle'), t('bountyDetailsScreen.maybeRedeemedMessage'), [
    { text: 'OK', style: 'cancel' },
    { text: t('activityFeedScreen.tabRouteTitle.all'), onPress: openHistory },
  ])
}
