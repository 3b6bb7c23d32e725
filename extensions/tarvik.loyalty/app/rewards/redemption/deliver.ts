import { afterInteractions } from '@app/device/after-interactions'
import { appState } from '@app/device/app-state'
import { ageOf, DAY_MS } from '@app/device/clock'
import { type Dispatch, find, isBusy, isSameId, isValid, kindOf, type State, statusOf, type Thunk } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { dropAttempt, loadEvidence, markAsDelivered, maxProcessingTime, recordPayment, settleAttempts } from '../../attempts'
import { loadHistory } from '../../history/activities'
import { FETCHED_PROMO_BOUNTIES_SCHEMA } from '../../names'
import type { Bounty, PromoCodeRecord } from '../../records'
import { reloadInBackground } from '../../state/performReload'
import { fetchBounties, fetchFetchedPromoBounties } from '../../state/requests'
import { getBounties } from '../../state/selectors'
import { isPromoCode } from '../rewardRules'
import { addVoucher, toVoucher, type Voucher } from '../voucher/vouchers'
import { alertUnclearOutcome, announce } from './announce'
import { type Evidence, judge } from './judgeRedemption'
import { afterPayment, givesVoucher, openRedemptions, type RedemptionAttempt } from './redemptionAttempt'

/**
 * Reloads points and rewards after a redemption. Also needed if the server has rejected it, because the customer may have spent
 * the points on another device.
 */
export const reloadAfterRedemption =
  ({ shop }: Bounty) =>
  (dispatch: Dispatch, getState: () => State): void => {
    const hasShopPoints = getVrelSettings(getState(), 'loyalty')?.location_point_pool_enabled
    afterInteractions(() => dispatch(reloadInBackground(hasShopPoints, shop?.id)))
  }

/** Stores that a redemption has succeeded, and adds the voucher if there is one. Must be called inside `changeAttempts`. */
export async function markAsPaid(attempt: RedemptionAttempt, hasVoucher: boolean): Promise<void> {
  await (hasVoucher ? addVoucher(attempt) : dropAttempt(attempt))
  await recordPayment(attempt, () => openRedemptions(attempt.userId), afterPayment(attempt))
}

/** Tells the customer that the redemption has succeeded, and shows their voucher or promo codes. */
export const deliver =
  (attempt: RedemptionAttempt, voucher?: Voucher): Thunk<void> =>
  dispatch => {
    const { bounty, received, time, isGuessed } = attempt
    markAsDelivered(attempt)
    announce({ bounty, voucher, received }, !isGuessed && ageOf(time) < maxProcessingTime(attempt))
    if (received?.fetched_promo_codes?.length) dispatch(fetchFetchedPromoBounties())
    dispatch(reloadAfterRedemption(bounty))
  }

/** Finds the promo codes of a redemption whose response was lost. They are the newest codes for this reward. */
const findReceived =
  (bounty: Bounty): Thunk<Promise<PromoCodeRecord | undefined>> =>
  async dispatch => {
    if (!isPromoCode(bounty)) return undefined
    const records = await dispatch(find<PromoCodeRecord[]>(FETCHED_PROMO_BOUNTIES_SCHEMA)).then(
      ({ payload }) => (Array.isArray(payload) ? payload : []),
      () => [],
    )
    const recordsOfReward = records.filter(record => isSameId(record?.bounty?.id, bounty.id))
    return recordsOfReward.sort((a, b) => (b.created ?? '').localeCompare(a.created ?? ''))[0]
  }

/**
 * Collects the data that can show whether these redemptions have succeeded. Loads the customer's history only if the rewards and
 * points aren't enough.
 */
const gatherEvidence =
  (attempts: RedemptionAttempt[]): Thunk<Promise<Evidence>> =>
  async (_, getState) => {
    const [lists, relationship] = [getBounties(getState()), getCustomerRelationship(getState())]
    const { points } = relationship
    const loaded = { lists, listsAt: statusOf(lists).changedAt, points, pointsAt: statusOf(relationship).changedAt }
    const undecided = attempts.filter(attempt => judge(attempt, loaded) === 'undecided')
    if (!undecided.length) return loaded
    return { ...loaded, history: await loadHistory(Math.min(...undecided.map(({ time }) => time)) - DAY_MS) }
  }

const checkLostRedemptions: Thunk<Promise<void>> = async (dispatch, getState) => {
  // Only runs in the foreground, so that the customer sees the result.
  if (appState.current() !== 'active') return
  const read = () => openRedemptions(getUser(getState())?.id)
  const open = await read()
  const lists = getBounties(getState())
  if (!open.length) return
  if (!isValid(lists)) {
    // Stops here, because `watchRewards` calls this function again once the rewards are loaded.
    if (!isBusy(lists)) dispatch(fetchBounties()).catch(() => undefined)
    return
  }
  const evidence = await dispatch(gatherEvidence(open))
  const settled = await settleAttempts(
    read,
    evidence.listsAt,
    attempt => judge(attempt, evidence),
    attempt => markAsPaid(attempt, givesVoucher(attempt)),
  )
  for (const { attempt, outcome } of settled) {
    const { bounty } = attempt
    if (outcome === 'unclear') alertUnclearOutcome(bounty)
    if (outcome === 'paid') {
      const voucher = givesVoucher(attempt) ? toVoucher(attempt) : undefined
      dispatch(deliver({ ...attempt, received: await dispatch(findReceived(bounty)) }, voucher))
    }
  }
}

let last = Promise.resolve()

/**
 * Finds out whether redemptions with a lost response have succeeded, and if so, shows the customer their voucher or promo codes.
 * If called several times, the calls run one after the other.
 */
export const settleLostRedemptions: Thunk<Promise<void>> = dispatch => {
  last = last
    .then(() => dispatch(checkLostRedemptions))
    .catch(error => console.warn('Redemptions with a lost response could not be checked', kindOf(error)))
  return last
}

/** Resolves when everything that the current checks have found is delivered. Promo codes take a moment to load. */
export const waitForDelivery = (): Promise<void> => last

/**
 * Reloads the rewards and points to find out whether redemptions with a lost response have succeeded. Returns false if the
 * rewards couldn't be loaded.
 */
export const lookForOutcome: Thunk<Promise<boolean>> = async dispatch => {
  const [isLoaded] = await Promise.all([
    dispatch(loadEvidence(fetchBounties(), getBounties)),
    dispatch(fetchCustomerRelationship()).catch(() => undefined),
  ])
  if (isLoaded) await dispatch(settleLostRedemptions)
  return isLoaded
}

/** Returns whether the loaded data show that at least one of these redemptions has succeeded. */
export const isAnyPaid =
  (attempts: RedemptionAttempt[]): Thunk<Promise<boolean>> =>
  async dispatch => {
    const evidence = await dispatch(gatherEvidence(attempts))
    return attempts.some(attempt => judge(attempt, evidence) === 'paid')
  }
