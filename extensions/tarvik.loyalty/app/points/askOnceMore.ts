import { find, isLost } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { delay } from 'tarvik.vrelmont/app/device/timing'

const pointsNow = (): number | undefined => getCustomerRelationship(getStore().getState()).points

/** Rejects never: without an answer the old points stay. */
const loadPoints = (): Promise<unknown> =>
  Promise.resolve(getStore().dispatch(find(CUSTOMER_RELATIONSHIP_SCHEMA))).catch(() => undefined)

/** Call it before a wish that may bring points. What it gives tells afterwards how many have come; 0 when nobody knows. */
export function watchPoints(): () => Promise<number> {
  const before = pointsNow()
  return async () => {
    await loadPoints()
    const now = pointsNow()
    return before === undefined || now === undefined ? 0 : Math.max(0, now - before)
  }
}

interface Outcome {
  success?: boolean
  /** The reason for a refusal: without one the server has not decided. */
  code?: string
}

/** Time for a server that is slow to book what nobody has heard of. */
const WAIT_S = 1

/**
 * For what the server gives only once. After a lost answer it is asked again; when it refuses then, the first wish may have been
 * granted, or somebody else's: the customer's points tell.
 */
export async function askOnceMore<Answer extends Outcome>(
  request: () => Promise<Answer>,
  granted: (points: number) => Answer,
): Promise<Answer> {
  if (pointsNow() === undefined) await loadPoints()
  const countGained = watchPoints()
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
  const points = isGranted ? 0 : await countGained()
  return points ? granted(points) : second
}
