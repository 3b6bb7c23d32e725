import { showAlert } from '@app/device/alert'
import { appState } from '@app/device/app-state'
import { isSameId } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef } from 'react'
import { getBountyDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import { ext } from '../../names'
import { buttonsFor } from '../../points/HistoryButton'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { t } from '../../texts'
import { isPromoCode } from '../rewardRules'
import { expectVoucher, explainStart } from '../voucher/askToShow'
import { getVoucherSeconds } from '../voucher/voucherDuration'
import type { Voucher } from '../voucher/vouchers'

/** The result of a successful redemption. */
export interface Redeemed {
  bounty: Bounty
  /** Undefined for promo codes, and for rewards that aren't redeemed in a shop. */
  voucher?: Voucher
  /** The server's record of the redemption, which contains any promo codes. */
  received?: PromoCodeRecord
}

/** Returns whether the customer sees promo codes after the redemption. If there are none left, they learn that. */
export const showsCodes = ({ bounty, received }: Redeemed): boolean =>
  isPromoCode(bounty) || Boolean(received?.fetched_promo_codes?.length)

interface RewardScreen {
  bountyId: Id
  isHere: () => boolean
  /** True while an alert covers the screen and says that there was a problem. */
  hasProblem: { current: boolean }
  onRedeemed: (redeemed: Redeemed) => void
}
const rewardScreens = new Set<{ current: RewardScreen }>()

/**
 * Calls `onRedeemed` when the reward has been redeemed, but only if the customer is looking at this screen. Returns a function that
 * shows an alert about a problem, and calls `onClose` when the customer has closed it.
 */
export function useAnnouncements(bountyId: Id, onRedeemed: RewardScreen['onRedeemed']) {
  const isHere = useIsHere()
  const hasProblem = useRef(false)
  const latest = useRef<RewardScreen>({ bountyId, isHere, hasProblem, onRedeemed })
  latest.current = { bountyId, isHere, hasProblem, onRedeemed }
  useEffect(() => {
    rewardScreens.add(latest)
    return () => void rewardScreens.delete(latest)
  }, [])
  return function alertProblem([title, message]: [string, string], offersHistory: boolean, onClose: () => void) {
    hasProblem.current = true
    const close = () => {
      hasProblem.current = false
      onClose()
    }
    showAlert(title, message, buttonsFor(offersHistory, close))
  }
}

/** If the customer is looking at a screen with this reward, shows the result there. Otherwise returns false. */
function showAtReward(redeemed: Redeemed): boolean {
  const { id } = redeemed.bounty
  const screen = [...rewardScreens].find(({ current }) => isSameId(current.bountyId, id) && current.isHere())
  if (!screen || appState.current() !== 'active') return false
  // Behind the alert, the voucher's time would run unseen.
  if (redeemed.voucher && screen.current.hasProblem.current) return false
  screen.current.onRedeemed(redeemed)
  return true
}

/** Returns the buttons of the alert after a redemption. If the customer received a voucher or promo codes, one opens them. */
function createButtons(redeemed: Redeemed) {
  const { bounty, voucher } = redeemed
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
  const openCodes = () => navigateTo(ext('PromoCodeListScreen'), { tab: 'fetched' })
  return [{ text: 'OK', onPress: showsCodes(redeemed) ? openCodes : undefined }]
}

/** Shows an alert that the reward was redeemed. Works on every screen. */
export function alertRedeemed(redeemed: Redeemed) {
  const { bounty, voucher } = redeemed
  const ownText = bounty.redeem_success_alert_text
  const messages =
    voucher && !ownText
      ? [t('bountyDetailsScreen.bountyActivatedSuccessMessage', { bountyName: bounty.name })]
      : [bounty.name, ownText || t('bountyDetailsScreen.alertBountyRedeemedMessage')]
  const start = voucher && explainStart(getVoucherSeconds(getStore().getState()))
  const text = [...messages, start].filter(Boolean).join('\n\n')
  showAlert(t('bountyDetailsScreen.alertBountyRedeemedTitle'), text, createButtons(redeemed))
}

/**
 * Shows the result on the reward's screen if that is open, otherwise in an alert. A voucher is only shown at once if the customer
 * has just pressed "redeem", because showing it starts its time.
 */
export function announce(redeemed: Redeemed, hasJustPressed: boolean) {
  const canShowAtReward = hasJustPressed || !redeemed.voucher
  if (!canShowAtReward || !showAtReward(redeemed)) alertRedeemed(redeemed)
}

/** Tells the customer that it's unclear whether the reward was redeemed. A button opens their history, where they can check. */
export function alertUnclearOutcome({ name }: Bounty) {
  const title = name || t('redeemInShopBountyScreen.alertErrorTitle')
  showAlert(title, t('bountyDetailsScreen.maybeRedeemedMessage'), buttonsFor(true))
}
