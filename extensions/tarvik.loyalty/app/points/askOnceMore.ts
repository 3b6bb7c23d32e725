import { find, isLost } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, type CustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { t } from '../texts'

/** Sends the request without a balance if the server is slower than this. The outcome of a lost response then stays unknown. */
const LIMIT_S = 5

async function loadBalance(): Promise<number | undefined> {
  const load = getStore().dispatch(find<CustomerRelationship>(CUSTOMER_RELATIONSHIP_SCHEMA))
  const answer = await Promise.race([load, delay(LIMIT_S)]).catch(() => undefined)
  return answer?.payload?.points
}

/**
 * Call this right before a request that may bring points. If the response is lost, the returned function tells how many points
 * have arrived since, or undefined if the balance can't be loaded. The stored balance is no help, because the till may have
 * booked points since.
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
  /** The reason for a refusal. Without one, the server hasn't decided. */
  code?: string
}

/** Delay before the retry: a slow server may still be processing the first request. */
const WAIT_S = 1

/**
 * For requests that the server grants only once. If the response is lost, the request is sent again. If the server refuses the
 * second one, either the first one was granted, or somebody else was faster: the balance shows which. Without a balance, rejects
 * with a message that the outcome is unknown.
 */
export async function askOnceMore<Answer extends Outcome>(
  request: () => Promise<Answer>,
  granted: (points: number) => Answer,
): Promise<Answer> {
  const countGained = await watchPoints()
  try {
    const answer = await request()
    if (answer.success || answer.code) return answer
  } catch (error) {
    if (!isLost(error)) throw error
  }
  await delay(WAIT_S)
  const second = request()
  const isGranted = await second.then(
    ({ success }) => success,
    () => false,
  )
  if (isGranted) return second
  const points = await countGained()
  if (points === undefined) throw { message: t('maybeReceivedMessage') }
  return points ? granted(points) : second
}
