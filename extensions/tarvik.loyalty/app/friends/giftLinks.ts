import { DAY_MS } from '@app/device/clock'
import { isLost, kindOf, type State, statusOf, type Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import {
  type Attempt,
  changeAttempts,
  correctOthers,
  dropAttempt,
  endDecided,
  identifyCustomer,
  isAwaited,
  markAsLost,
  readAttempts,
  storeAttempt,
  storeIfFirst,
  waitForOutcomes,
} from '../attempts'
import type { Id, PointsTransfer } from '../records'
import { isSameId } from '../rewards/rewardRules'
import { createSendPointsLink, fetchSendPointsList } from '../state/requests'
import { getSentPoints } from '../state/selectors'
import { isRefusal, type SendPointsError } from './sendPoints'

export type GiftLink = Required<Pick<PointsTransfer, 'id' | 'link' | 'points'>>

interface GiftAttempt extends Attempt {
  points: number
  /** Ids of all links that existed before the request. Undefined until the request is about to be sent. */
  known?: Id[]
}

const KIND = 'sending'

const isLink = <Transfer extends Partial<PointsTransfer>>(transfer?: Transfer): transfer is Transfer & GiftLink =>
  Boolean(transfer?.link && transfer.points)

/**
 * Returns the customer's open attempts to send points, from the last 24 hours. Links from older attempts are in the list of sent
 * points.
 */
const readOpen: Thunk<Promise<GiftAttempt[]>> = (_, getState) => readAttempts<GiftAttempt>(KIND, DAY_MS, getUser(getState())?.id)

const idsOfSent = (state: State): Id[] => getSentPoints(state).map(({ id }) => id)

/**
 * Finds the link that an attempt with a lost response has created: one that didn't exist before, with the same number of points.
 */
const findMade = ({ points, known }: Pick<GiftAttempt, 'points' | 'known'>, transfers: PointsTransfer[]): GiftLink | undefined =>
  known && transfers.filter(isLink).find(one => one.points === points && !known.some(id => isSameId(id, one.id)))

const end =
  (attempt: GiftAttempt, { id }: GiftLink): Thunk<Promise<void>> =>
  async dispatch => {
    await dropAttempt(attempt)
    await correctOthers(
      attempt,
      () => dispatch(readOpen),
      other => ({ ...other, known: other.known && [...other.known, id] }),
    )
  }

/** Returns the links that were created by requests whose response was lost. Returns each link only once, so that it isn't shown again. */
export const findMissedLinks =
  (transfers: PointsTransfer[]): Thunk<Promise<GiftLink[]>> =>
  async dispatch => {
    const found: GiftLink[] = []
    await endDecided(
      () => dispatch(readOpen),
      statusOf(transfers).changedAt,
      attempt => (findMade(attempt, transfers) ? 'paid' : 'unpaid'),
      async attempt => {
        const made = findMade(attempt, transfers)!
        found.push(made)
        await dispatch(end(attempt, made))
      },
    )
    return found
  }

/** Loads the list of links, and returns those whose response was lost. Resolves with undefined if the list can't be loaded. */
const loadAndFind: Thunk<Promise<GiftLink[] | undefined>> = async (dispatch, getState) => {
  const isLoaded = await dispatch(fetchSendPointsList()).then(
    () => true,
    () => false,
  )
  return isLoaded ? dispatch(findMissedLinks(getSentPoints(getState()))) : undefined
}

/** Returns whether a request that sends points is in flight, from another browser tab or from this tab before it was reloaded. */
export const isSending: Thunk<Promise<boolean>> = async dispatch => (await dispatch(readOpen)).some(isAwaited)

/**
 * Waits for requests that were sent by another browser tab, or by this tab before it was reloaded. Returns the links that they have
 * created.
 */
export const waitForSending: Thunk<Promise<GiftLink[]>> = async dispatch => {
  const found: GiftLink[] = []
  await waitForOutcomes(
    () => dispatch(readOpen),
    async () => found.push(...((await dispatch(loadAndFind)) ?? [])),
  )
  return found
}

/** Used instead of a new request if another browser tab is already sending points. Waits for that tab, and returns its link. */
const joinSending =
  (points: number): Thunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    const known = idsOfSent(getState())
    const found = [...(await dispatch(waitForSending)), ...((await dispatch(loadAndFind)) ?? [])]
    return { sent: found[0] ?? findMade({ points, known }, getSentPoints(getState())) }
  }

export type Sent = { sent?: GiftLink; code?: SendPointsError; isUnclear?: boolean }

/**
 * If the response was lost, looks for the link after each of these delays, in seconds. A slow server may still be creating it.
 */
const looks = [0, 2]

/** Deducts the points from the customer's balance, exactly once, and returns a link with which a friend can receive them. */
export const sendPoints =
  (points: number): Thunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    const userId = await dispatch(identifyCustomer)
    if (userId === undefined) return {}
    const time = Date.now()
    const attempt: GiftAttempt = { key: `${KIND}:${time}`, time, userId, points }
    const isFirst = await storeIfFirst(attempt, async () => !(await dispatch(isSending)))
    if (!isFirst) return dispatch(joinSending(points))
    // Reloads the list before sending, because another device may have created links in the meantime.
    const earlier = await dispatch(loadAndFind)
    const made = earlier?.find(link => link.points === points)
    if (!earlier || made) {
      await dropAttempt(attempt)
      return { sent: made }
    }
    await storeAttempt({ ...attempt, known: idsOfSent(getState()) })
    try {
      const { payload } = await dispatch(createSendPointsLink(points))
      const transfer = { ...payload?.data?.attributes, id: payload?.data?.id }
      if (isLink(transfer)) {
        await changeAttempts(() => dispatch(end(attempt, transfer)))
        return { sent: transfer }
      }
    } catch (error) {
      console.log('Points could not be sent', kindOf(error))
      if (!isLost(error)) {
        await dropAttempt(attempt)
        const code = getStatusCode(error)
        return isRefusal(code) ? { code } : {}
      }
    }
    await markAsLost(attempt)
    for (const wait of looks) {
      await delay(wait)
      const sent = (await dispatch(loadAndFind))?.find(link => link.points === points)
      if (sent) return { sent }
    }
    return { isUnclear: true }
  }
