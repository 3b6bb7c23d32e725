import { showAlert } from '@app/device/alert'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useEffect, useRef } from 'react'
import { getBountyDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import { ext } from '../../names'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { isSameId } from '../rewardRules'

/** What has come of a redemption. */
export interface Redeemed {
  bounty: Bounty
  /** It has to be shown at the till, and its time runs. */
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
function createButton({ bounty, hasVoucher, received }: Redeemed) {
  if (hasVoucher) {
    const open = () => navigateTo(getBountyDetailScreen(), { bountyId: bounty.id, showsVoucher: true })
    return { text: t('bountyDetailsScreen.activeVoucherButtonText'), onPress: open }
  }
  const hasCodes = Boolean(received?.fetched_promo_codes?.length)
  return { text: 'OK', onPress: hasCodes ? () => navigateTo(ext('PromoCodeListScreen')) : undefined }
}

/** Shows it at the reward when the customer looks at it. Elsewhere an alert tells it, and leads there. */
export function announce(redeemed: Redeemed) {
  const { bounty } = redeemed
  const onlooker = [...onlookers].find(({ current }) => isSameId(current.bountyId, bounty.id) && current.isHere())
  if (onlooker) return onlooker.current.onRedeemed(redeemed)
  const message = bounty.redeem_success_alert_text || t('bountyDetailsScreen.alertBountyRedeemedMessage')
  const text = bounty.name ? `${bounty.name}\n\n${message}` : message
  showAlert(t('bountyDetailsScreen.alertBountyRedeemedTitle'), text, [createButton(redeemed)])
}
