import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { type Bounty, PointPoolType } from '../records'

// Where a customer stands with a reward: what every list and screen tells him about it.

/** In the reward's own currency: points, a shop's points or stamps. */
export const getCollectedPoints = ({ cr_points: points }: Bounty): number =>
  typeof points === 'number' && !Number.isNaN(points) ? points : 0

/** How far he has come: 1 and more is enough. */
export function getProgress(bounty: Bounty, isSignedIn: boolean): number {
  const { needed_points: needed } = bounty
  if (!isSignedIn || typeof needed !== 'number') return 0
  return needed === 0 ? 1 : getCollectedPoints(bounty) / needed
}

export const isRedeemable = ({ is_redeemable, is_activateable }: Bounty): boolean => Boolean(is_redeemable || is_activateable)
export const isStampCard = ({ point_pool }: Bounty): boolean => point_pool?.type === PointPoolType.STAMP_CARD
export const hasEnoughPoints = (bounty: Bounty): boolean => (bounty.needed_points ?? Number.NaN) <= getCollectedPoints(bounty)
/** Without a rank nobody is among the best. */
export const isAmongTheBest = ({ show_ranking, cr_rank, ranks }: Bounty): boolean =>
  Boolean(show_ranking) && typeof cr_rank === 'number' && typeof ranks === 'number' && cr_rank <= ranks

export const getPreviewImage = ({ pictures, image }: Bounty): string | undefined =>
  pictures?.find(({ type }) => type === 'preview')?.image || image

/** For texts: some languages name the number by `count`, others by `amount`. */
export const amountOf = (points = 0) => ({ count: points, amount: formatNumberWithLocale(points) })
