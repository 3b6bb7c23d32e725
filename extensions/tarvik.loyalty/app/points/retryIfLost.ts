import { type FailureReason, find, isLost, readFailure } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, type CustomerRelationship } from 'brivola.application/app/customer/relationship'
import { t as generalText } from 'brivola.application/app/texts'
import { getStore } from 'brivola.redux/app/store'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { t } from '../texts'

/** Maximum time to wait for the balance. */
const LIMIT_S = 5

async function loadBalance(): Promise<number | undefined> {
  // With its own tag, this request doesn't mark the stored balance as busy. The home screen would hide until it is loaded.
  const load = getStore().dispatch(find<CustomerRelationship>(CUSTOMER_RELATIONSHIP_SCHEMA, 'balance'))
  const answer = await Promise.race([load, delay(LIMIT_S)]).catch(() => undefined)
  return answer?.payload?.points
}

/**
 * Loads the balance before a request that may bring points. The returned function loads it again, and resolves with the points
 * gained since then, or with undefined if the balance can't be loaded.
 */
export async function watchPoints(): Promise<() => Promise<number | undefined>> {
  const before = await loadBalance()
  return async () => {
    const now = await loadBalance()
    return before === undefined || now === undefined ? undefined : Math.max(0, now - before)
  }
}

interface Outcome {
  success?: boolean
  /** Why the server has rejected the request. If both this and `success` are missing, the outcome is unknown. */
  code?: string
}

const UNCLEAR = 'MAYBE_RECEIVED'
const unclear = () => ({ code: UNCLEAR, message: t('maybeReceivedMessage') })

/** Returns whether `retryIfLost` couldn't find out if the customer has the points. Then they can check that in their history. */
export const isMaybeReceived = (error: unknown): boolean => readFailure(error).code === UNCLEAR

/** Delay before the retry: a slow server may still be processing the first request. */
const WAIT_S = 1

/**
 * Sends a request that the server accepts only once. If the response is lost, sends the request again. If that is rejected, but
 * the customer now has more points, the first request has succeeded. Rejects if the outcome is still unknown, because the points
 * can't be loaded or the second response is lost, too.
 *
 * Set `hasOtherPoints` if the request can also bring points that the general balance doesn't include, such as a shop's own. Then
 * an unchanged balance doesn't prove that the first request has failed, and this rejects, too.
 */
export async function retryIfLost<Answer extends Outcome>(
  request: () => Promise<Answer>,
  granted: (points: number) => Answer,
  { hasOtherPoints = false } = {},
): Promise<Answer> {
  const countGained = await watchPoints()
  let reason: FailureReason | undefined
  try {
    const answer = await request()
    if (answer.success || answer.success === false || answer.code) return answer
  } catch (error) {
    if (!isLost(error)) throw error
    reason = readFailure(error).reason
  }
  // Phones sometimes report no connection although there is one, or it has just come back. Then the points can be loaded. If not,
  // customers would only wait for another time limit.
  if ((reason === 'offline' || reason === 'timeout') && (await loadBalance()) === undefined) {
    throw reason === 'timeout' ? unclear() : { message: generalText('networkErrorMessage') }
  }
  await delay(WAIT_S)
  const second = request()
  const { isGranted, isSecondLost } = await second.then(
    ({ success }) => ({ isGranted: success, isSecondLost: false }),
    error => ({ isGranted: false, isSecondLost: isLost(error) }),
  )
  if (isGranted) return second
  const points = await countGained()
  if (points) return granted(points)
  if (points === undefined || isSecondLost || (hasOtherPoints && (await second).code === 'ALREADY_REDEEMED')) {
    throw unclear()
  }
  return second
}
