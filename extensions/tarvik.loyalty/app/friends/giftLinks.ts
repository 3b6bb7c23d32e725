import { isLost, kindOf, statusOf, type Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type Attempt, dropAttempt, endAttempt, follow, giveUp, isAwaited, keepAttempt, openAttempts, settle } from '../attempts'
import type { Id, PointsTransfer } from '../records'
import { isSameId } from '../rewards/rewardRules'
import { createSendPointsLink, fetchSendPointsList } from '../state/requests'
import { getSentPoints } from '../state/selectors'
import { isRefusal, type SendPointsError } from './sendPoints'

export type GiftLink = Required<Pick<PointsTransfer, 'id' | 'link' | 'points'>>

interface GiftAttempt extends Attempt {
  points: number
  /** The links that were there before. */
  known: Id[]
}

const KIND = 'sending'

const isLink = <Transfer extends Partial<PointsTransfer>>(transfer?: Transfer): transfer is Transfer & GiftLink =>
  Boolean(transfer?.link && transfer.points)

const readAttempts: Thunk<Promise<GiftAttempt[]>> = (_, getState) => openAttempts<GiftAttempt>(KIND, getUser(getState())?.id)

/** The answer to an attempt was lost: a link with its points that was not there before is the answer. */
const findMade = ({ points, known }: GiftAttempt, transfers: PointsTransfer[]): GiftLink | undefined =>
  transfers.filter(isLink).find(one => one.points === points && !known.some(id => isSameId(id, one.id)))

/** Links whose answer nobody has heard, as far as the loaded list has them: each is found once. */
export const findUnheard: Thunk<Promise<GiftLink[]>> = async (dispatch, getState) => {
  const transfers = getSentPoints(getState())
  const found: GiftLink[] = []
  await settle(
    () => dispatch(readAttempts),
    statusOf(transfers).changedAt,
    async attempt => {
      const made = findMade(attempt, transfers)
      if (made) {
        found.push(made)
        await dispatch(end(attempt, made))
      }
      return made !== undefined
    },
  )
  return found
}

const end =
  (attempt: GiftAttempt, { id }: GiftLink): Thunk<Promise<void>> =>
  dispatch =>
    endAttempt(
      attempt,
      () => dispatch(readAttempts),
      other => ({ ...other, known: [...other.known, id] }),
    )

/** Undefined when the list can't be loaded. */
const loadAndFind: Thunk<Promise<GiftLink[] | undefined>> = async dispatch => {
  const isLoaded = await dispatch(fetchSendPointsList()).then(
    () => true,
    () => false,
  )
  return isLoaded ? dispatch(findUnheard) : undefined
}

/** Whether an answer may still come that this screen has not asked for. */
export const isSending: Thunk<Promise<boolean>> = async dispatch => (await dispatch(readAttempts)).some(isAwaited)

/** Waits for a link that another tab has asked for, or this one before a reload. */
export const followSending: Thunk<Promise<GiftLink[]>> = async dispatch => {
  const found: GiftLink[] = []
  await follow(
    () => dispatch(readAttempts),
    async () => found.push(...((await dispatch(loadAndFind)) ?? [])),
  )
  return found
}

export type Sent = { sent?: GiftLink; code?: SendPointsError; isUnclear?: boolean }

/** Seconds. A slow server may book the points after the answer was given up. */
const looks = [0, 2]

/** Takes the points off the account, once, and gives the link that carries them. */
export const sendPoints =
  (points: number): Thunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    if (await dispatch(isSending)) return { sent: (await dispatch(followSending))[0] }
    // Another device may have made links since this one looked.
    const earlier = await dispatch(loadAndFind)
    if (!earlier) return {}
    const made = earlier.find(link => link.points === points)
    if (made) return { sent: made }

    const time = Date.now()
    const known = getSentPoints(getState()).map(({ id }) => id)
    const attempt: GiftAttempt = { key: `${KIND}:${time}`, time, userId: getUser(getState())?.id, points, known }
    await keepAttempt(attempt)
    try {
      const { payload } = await dispatch(createSendPointsLink(points))
      const transfer = { ...payload?.data?.attributes, id: payload?.data?.id }
      if (isLink(transfer)) {
        await dispatch(end(attempt, transfer))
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
    await giveUp(attempt)
    for (const wait of looks) {
      await delay(wait)
      const sent = (await dispatch(loadAndFind))?.find(link => link.points === points)
      if (sent) return { sent }
    }
    return { isUnclear: true }
  }
