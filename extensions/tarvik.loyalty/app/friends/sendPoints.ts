import { showAlert } from '@app/device/alert'
import { kindOf, type State, type Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import type { Id, PointsTransfer } from '../records'
import { createSendPointsLink, fetchSendPointsList } from '../state/requests'
import { getSendPointsSettings, getSentPoints } from '../state/selectors'
import { t } from '../texts'
import { isHandedOut } from './sentLinks'

interface Limits {
  minPointsToSend: number
  /** What must stay on the customer's account. */
  minPointsLeft: number
}

export function getLimits(state: State): Limits {
  const { minimum_amount: minPointsToSend = 1, minimum_points_left: minPointsLeft = 1 } = getSendPointsSettings(state)
  return { minPointsToSend, minPointsLeft }
}

/** What the server says about an amount that it does not send. */
export const SendPointsErrorCodes = {
  BELOW_MINIMUM_REQUIRED: 'BELOW_MINIMUM_REQUIRED',
  NOT_ENOUGH_REMAINING_POINTS: 'NOT_ENOUGH_REMAINING_POINTS',
  NOT_ENOUGH_POINTS: 'NOT_ENOUGH_POINTS',
  UNKNOWN_TRANSFER_TYPE: 'UNKNOWN_TRANSFER_TYPE',
  NO_POINTS_SPECIFIED: 'NO_POINTS_SPECIFIED',
} as const
type SendPointsError = keyof typeof SendPointsErrorCodes

const isRefusal = (code: unknown): code is SendPointsError => Object.hasOwn(SendPointsErrorCodes, String(code))

/** Why an amount can't be sent; nothing when it can. */
export function checkAmount(amount: number, balance: number, limits: Limits): SendPointsError | undefined {
  if (balance - amount < limits.minPointsLeft) return 'NOT_ENOUGH_REMAINING_POINTS'
  if (amount < limits.minPointsToSend) return 'BELOW_MINIMUM_REQUIRED'
  return amount > balance ? 'NOT_ENOUGH_POINTS' : undefined
}

export function getErrorText(code: SendPointsError | undefined, { minPointsToSend, minPointsLeft }: Limits): string {
  switch (code) {
    case 'BELOW_MINIMUM_REQUIRED':
      return t('sendPointsScreen.error.BELOW_MINIMUM_REQUIRED', { minPointsToSend, count: minPointsToSend })
    case 'NOT_ENOUGH_REMAINING_POINTS':
      return t('sendPointsScreen.error.NOT_ENOUGH_REMAINING_POINTS', { minPointsLeft, count: minPointsLeft })
    case 'NOT_ENOUGH_POINTS':
      return t('sendPointsScreen.error.NOT_ENOUGH_POINTS')
    default:
      return t('sendPointsScreen.error.message')
  }
}

export const alertSendPointsError = (text: string) => showAlert(t('sendPointsScreen.error.title'), text)

export type SentLink = Required<Pick<PointsTransfer, 'link' | 'points'>>
type Outcome = { sent?: SentLink; code?: SendPointsError }

const isLink = <Transfer extends Partial<PointsTransfer>>(transfer?: Transfer): transfer is Transfer & SentLink =>
  Boolean(transfer?.link && transfer.points)

/** Undefined while nobody knows them. */
const loadTransfers: Thunk<Promise<PointsTransfer[] | undefined>> = async (dispatch, getState) => {
  try {
    await dispatch(fetchSendPointsList())
    return getSentPoints(getState())
  } catch {
    return undefined
  }
}

interface Attempt {
  points: number
  userId?: Id
  /** The links that were there before. */
  known: Set<Id>
}

/** What an attempt has made: it was not there before, and nobody has got it yet. */
const findMade = ({ points, known }: Attempt, transfers: PointsTransfer[] = []): SentLink | undefined =>
  transfers.filter(isLink).find(({ id, link, ...made }) => !known.has(id) && made.points === points && !isHandedOut(link))

/** Seconds. A slow server may book the points after the answer was given up. */
const looks = [0, 2]

/** The answer was lost, and the points may be spent all the same: a link that was not there before is the answer. */
const lookForLink =
  (attempt: Attempt): Thunk<Promise<SentLink | undefined>> =>
  async dispatch => {
    for (const wait of looks) {
      await delay(wait)
      const made = findMade(attempt, await dispatch(loadTransfers))
      if (made) return made
    }
    return undefined
  }

/** The last attempt without answer or link, as when the connection is gone: the next one may find that it has succeeded. */
let unsettled: Attempt | undefined

/** Takes the points off the account, once, and gives the link that carries them. */
export const sendPoints =
  (points: number): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    // Another device may have made links since this one looked.
    const before = await dispatch(loadTransfers)
    const userId = getUser(getState())?.id
    if (unsettled?.userId === userId && unsettled?.points === points) {
      const made = findMade(unsettled, before)
      if (made || !before) return { sent: made }
    }
    unsettled = undefined

    const attempt = { points, userId, known: new Set((before ?? []).map(({ id }) => id)) }
    try {
      const { payload } = await dispatch(createSendPointsLink(points))
      const transfer = payload?.data?.attributes
      if (isLink(transfer)) return { sent: transfer }
    } catch (error) {
      const code = getStatusCode(error)
      if (isRefusal(code)) return { code }
      console.log('Points could not be sent', kindOf(error))
    }
    const sent = before && (await dispatch(lookForLink(attempt)))
    if (before && !sent) unsettled = attempt
    return { sent }
  }
