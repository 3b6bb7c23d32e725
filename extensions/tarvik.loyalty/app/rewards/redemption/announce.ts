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
import { isSameId } from '../rewardRules'
import { explainStart } from '../voucher/askToShow'
import { getVoucherSeconds } from '../voucher/voucherDuration'

/** What has come of a redemption. */
export interface Redeemed {
  bounty: Bounty
  /** It has to be shown at the till, and its time begins when the customer opens it. */
  hasVoucher: boolean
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

/** Leads to what he has got, where there is something to see. */
function createButtons({ bounty, hasVoucher, received }: Redeemed) {
  if (hasVoucher) {
    const open = () => navigateTo(getBountyDetailScreen(), { bountyId: bounty.id, showsVoucher: true })
    return [
      { text: t('voucherModalRedeemLaterText'), style: 'cancel' as const },
      { text: t('bountyDetailsScreen.activeVoucherButtonText'), onPress: open },
    ]
  }
  const hasCodes = Boolean(received?.fetched_promo_codes?.length)
  const openCodes = () => navigateTo(ext('PromoCodeListScreen'))
  return [{ text: 'OK', onPress: hasCodes ? openCodes : undefined }]
}

/** Shows it at the reward when the customer looks at it. Elsewhere an alert tells it, and leads there. */
export function announce(redeemed: Redeemed) {
  const { bounty, hasVoucher } = redeemed
  const onlooker = [...onlookers].find(({ current }) => isSameId(current.bountyId, bounty.id) && current.isHere())
  if (onlooker && appState.current() === 'active') return onlooker.current.onRedeemed(redeemed)
  const message = bounty.redeem_success_alert_text || t('bountyDetailsScreen.alertBountyRedeemedMessage')
  const start = hasVoucher && explainStart(getVoucherSeconds(getStore().getState()))
  const text = [bounty.name, message, start].filter(Boolean).join('\n\n')
  showAlert(t('bountyDetailsScreen.alertBountyRedeemedTitle'), text, createButtons(redeemed))
}

/** What would tell whether it was redeemed is gone, and so may be his points: he can look himself. */
export function tellThatNobodyKnows({ name }: Bounty) {
  const openHistory = () => navigateTo(ext('ActivityFeedScreen'))
  showAlert(name || t('redeemInShopBountyScreen.alertErrorTitle'), t('bountyDetailsScreen.maybeRedeemedMessage'), [
    { text: 'OK', style: 'cancel' },
    { text: t('activityFeedScreen.tabRouteTitle.all'), onPress: openHistory },
  ])
}
