import { DAY_MS } from '@app/device/clock'
import { network } from '@app/device/network'
import { isLost, isSameId, isThrottled, kindOf, type State, statusOf, type Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { t as generalText } from 'brivola.application/app/texts'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import {
  type Attempt,
  changeAttempts,
  dropAttempt,
  identifyCustomer,
  isAwaited,
  isDeliveredSince,
  loadEvidence,
  markAsDelivered,
  markAsLost,
  readAttempts,
  recordPayment,
  settleAttempts,
  storeAttempt,
  storeIfFirst,
  waitForOutcomes,
} from '../attempts'
import type { Id, PointsTransfer } from '../records'
import { type Rejection, rejectionOf } from '../rewards/rewardRequests'
import { createSendPointsLink, fetchSendPointsList } from '../state/requests'
import { getSentPoints } from '../state/selectors'
import { isSendPointsError } from './sendPoints'

export type GiftLink = Required<Pick<PointsTransfer, 'id' | 'link' | 'points'>>

interface GiftAttempt extends Attempt {
  points: number
  /** Ids of links that other requests have created. Undefined until this one is about to be sent. */
  known?: Id[]
}

const KIND = 'sending'

const isLink = <Transfer extends Partial<PointsTransfer>>(transfer?: Transfer): transfer is Transfer & GiftLink =>
  Boolean(transfer?.link && transfer.points)

/** Returns the customer's requests for gift links that have no response yet. Forgets them after a day. */
const readOpen: Thunk<Promise<GiftAttempt[]>> = (_, getState) => readAttempts<GiftAttempt>(KIND, DAY_MS, getUser(getState())?.id)

const idsOfSent = (state: State): Id[] => getSentPoints(state).map(({ id }) => id)

/** Finds the new link if the response was lost: it has the same number of points, and wasn't there before the request. */
const findCreatedLink = (
  { points, known }: Pick<GiftAttempt, 'points' | 'known'>,
  transfers: PointsTransfer[],
): GiftLink | undefined =>
  known && transfers.filter(isLink).find(one => one.points === points && !known.some(id => isSameId(id, one.id)))

const closeAttempt =
  (attempt: GiftAttempt, { id }: GiftLink): Thunk<Promise<void>> =>
  async dispatch => {
    markAsDelivered(attempt)
    await dropAttempt(attempt)
    await recordPayment(
      attempt,
      () => dispatch(readOpen),
      other => ({ ...other, known: other.known && [...other.known, id] }),
    )
  }

/**
 * Returns links that the customer has created but not seen yet, because the response was lost. Returns each of them only once.
 */
export const findUnseenGiftLinks =
  (transfers: PointsTransfer[]): Thunk<Promise<GiftLink[]>> =>
  async dispatch => {
    const found: GiftLink[] = []
    await settleAttempts(
      () => dispatch(readOpen),
      statusOf(transfers).changedAt,
      attempt => (findCreatedLink(attempt, transfers) ? 'paid' : 'unpaid'),
      async attempt => {
        const created = findCreatedLink(attempt, transfers)!
        found.push(created)
        await dispatch(closeAttempt(attempt, created))
      },
    )
    return found
  }

/**
 * Loads the list of links, and returns those that the customer hasn't seen yet. Resolves with undefined if the list can't be
 * loaded.
 */
const loadUnseenGiftLinks: Thunk<Promise<GiftLink[] | undefined>> = async (dispatch, getState) => {
  const isLoaded = await dispatch(loadEvidence(fetchSendPointsList(), getSentPoints))
  return isLoaded ? dispatch(findUnseenGiftLinks(getSentPoints(getState()))) : undefined
}

/**
 * Returns whether a request that sends points is in flight. Another browser tab may have sent it, or this tab before a reload.
 */
export const isSending: Thunk<Promise<boolean>> = async dispatch => (await dispatch(readOpen)).some(isAwaited)

/** Waits for requests that were sent by another browser tab, or by this tab before it was reloaded. Returns the new links. */
export const waitForSending: Thunk<Promise<GiftLink[]>> = async dispatch => {
  const found: GiftLink[] = []
  await waitForOutcomes(
    () => dispatch(readOpen),
    async () => found.push(...((await dispatch(loadUnseenGiftLinks)) ?? [])),
  )
  return found
}

export interface Sent extends Rejection {
  sent?: GiftLink
  isUnclear?: boolean
  /** Nothing was sent, because the customer got the link of an earlier payment while they were asked to confirm this one. */
  isDelivered?: boolean
}

/** Returns the result if there is no link. It is unclear as long as an earlier request may still have deducted the points. */
const explainMissingLink: Thunk<Promise<Sent>> = async dispatch => ({
  isUnclear: (await dispatch(readOpen)).some(({ known }) => known),
})

/** Used instead of a new request if another browser tab is already sending points. Waits for that tab, and returns its link. */
const joinSending =
  (points: number): Thunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    const known = idsOfSent(getState())
    const found = [...(await dispatch(waitForSending)), ...((await dispatch(loadUnseenGiftLinks)) ?? [])]
    const sent = found[0] ?? findCreatedLink({ points, known }, getSentPoints(getState()))
    return sent ? { sent } : dispatch(explainMissingLink)
  }

/** If the response was lost, the app looks for the link after each of these delays: a slow server may still be creating it. */
const CHECK_DELAYS_S = [0, 2]

/** Deducts the points from the customer's balance, exactly once, and returns a link with which a friend can receive them. */
export const sendPoints =
  (points: number, pressedAt = Date.now()): Thunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    const userId = await dispatch(identifyCustomer)
    if (userId === undefined) return {}
    const time = Date.now()
    const attempt: GiftAttempt = { key: `${KIND}:${time}`, time, userId, points }
    const isFirst = await storeIfFirst(attempt, async () => !(await dispatch(isSending)))
    if (!isFirst) return dispatch(joinSending(points))
    // Reloads the list before sending, because another device may have created links in the meantime.
    const earlier = await dispatch(loadUnseenGiftLinks)
    const created = earlier?.find(link => link.points === points)
    const isDelivered = !earlier?.length && isDeliveredSince(attempt, pressedAt)
    if (!earlier || created || isDelivered) {
      await dropAttempt(attempt)
      if (isDelivered) return { isDelivered }
      if (created) return { sent: created }
      const message = network.isOffline() ? generalText('networkErrorMessage') : undefined
      return { ...(await dispatch(explainMissingLink)), message }
    }
    await storeAttempt({ ...attempt, known: idsOfSent(getState()) })
    try {
      const { payload } = await dispatch(createSendPointsLink(points))
      const transfer = { ...payload?.data?.attributes, id: payload?.data?.id }
      if (isLink(transfer)) {
        await changeAttempts(() => dispatch(closeAttempt(attempt, transfer)))
        return { sent: transfer }
      }
    } catch (error) {
      console.log('Points could not be sent', kindOf(error))
      if (!isLost(error)) {
        await dropAttempt(attempt)
        const { code, message } = rejectionOf(error) ?? {}
        const missing = await dispatch(explainMissingLink)
        if (missing.isUnclear && isThrottled(error)) return missing
        return message || isSendPointsError(code) ? { code, message } : missing
      }
    }
    await markAsLost(attempt)
    for (const wait of CHECK_DELAYS_S) {
      await delay(wait)
      const sent = (await dispatch(loadUnseenGiftLinks))?.find(link => link.points === points)
      if (sent) return { sent }
    }
    return { isUnclear: true }
  }
