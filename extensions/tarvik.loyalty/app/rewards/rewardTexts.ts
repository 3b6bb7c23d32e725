import dayjs from 'dayjs'
import { decodeHtmlEntities, formatNumberWithLocale, formatTime } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty } from '../records'
import { t } from '../texts'
import { getCustomerRelationshipPoints, isStampCard } from './rewardRules'

/** For texts: some languages name the number by `count`, others by `amount`. */
export const amountOf = (points = 0) => ({ count: points, amount: formatNumberWithLocale(points) })

const shopName = ({ shop }: Bounty) => shop?.name ?? ''
const kindOf = (bounty: Bounty) => `${isStampCard(bounty) ? 'stamps' : 'points'}${bounty.shop ? 'OfShop' : ''}` as const

const collected = {
  stampsOfShop: 'listBountiesView.redeemShopBountyStampsText',
  stamps: 'listBountiesView.redeemBountyStampsText',
  pointsOfShop: 'listBountiesView.redeemShopBountyPointsText',
  points: 'listBountiesView.redeemBountyPointsText',
} as const

const needed = {
  stampsOfShop: 'listBountiesView.redeemableShopBountyStampsText',
  stamps: 'listBountiesView.redeemableBountyStampsText',
  pointsOfShop: 'listBountiesView.redeemableShopBountyPointsText',
  points: 'listBountiesView.redeemableBountyPointsText',
} as const

const required = {
  stampsOfShop: 'requiredStampsTextInShopBountyWithShop',
  stamps: 'requiredStampsTextInShopBounty',
  pointsOfShop: 'requiredPointsTextInShopBountyWithShop',
  points: 'requiredPointsTextInShopBounty',
} as const

export const collectedText = (bounty: Bounty): string =>
  t(collected[kindOf(bounty)], { ...amountOf(getCustomerRelationshipPoints(bounty)), shopName: shopName(bounty) })

/** What he has, with the price where it is paid with the club's own points. */
export const getRewardRedeemAmountMessage = (bounty: Bounty): string =>
  collectedText(bounty) + (kindOf(bounty) === 'points' ? ` / ${bounty.needed_points ?? 0}` : '')
/** What it costs. */
export const getRewardReedemableAmountMessage = (bounty: Bounty): string =>
  t(needed[kindOf(bounty)], { ...amountOf(bounty.needed_points), shopName: shopName(bounty) })
/** The older layout tells what it costs, whoever looks at it. */
export const requiredText = (bounty: Bounty): string =>
  t(required[kindOf(bounty)], { ...amountOf(bounty.needed_points), shopName: shopName(bounty) })

/** What it costs, or so many of it, in a few words. */
export const priceText = (bounty: Bounty, quantity = 1): string =>
  t(
    `redeemInShopBountyScreen.${isStampCard(bounty) ? 'neededStamps' : 'neededPoints'}`,
    amountOf((bounty.needed_points ?? 0) * quantity),
  )

/** What he keeps when he takes so many. With too few points he can only have what costs him nothing. */
export function remainingText(bounty: Bounty, quantity: number): string {
  const points = getCustomerRelationshipPoints(bounty)
  const left = points - (bounty.needed_points ?? 0) * quantity
  return t('redeemInShopBountyScreen.remainingPoints', amountOf(left < 0 ? points : left))
}

/** Empty for a reward without end. */
export function getValidUntilText({ valid_until: end }: Bounty): string {
  const validUntil = formatTime(end, 'date')
  return validUntil && t('couponReward.validUntil', { validUntil })
}

/** A shop's contest always counts in points. */
export function contestPointsText(bounty: Bounty): string {
  const values = { ...amountOf(getCustomerRelationshipPoints(bounty)), shopName: shopName(bounty) }
  if (bounty.shop) return t('listBountiesView.redeemShopContestPointsText', values)
  return t(isStampCard(bounty) ? 'listBountiesView.redeemContestStampsText' : 'listBountiesView.redeemContestPointsText', values)
}

const ranges = ['day', 'week', 'month', 'year', 'always'] as const

/** What is left of a reward that can be had only so many times. Empty when there is no such limit. */
export function getLimitText({ throttle, time_range_redeem_count: redeemCount }: Bounty): string {
  const { redeem_limit: redeemLimit, redeem_limit_time_range: range } = throttle ?? {}
  if (!Number.isInteger(redeemLimit) || !Number.isInteger(redeemCount) || !range || !ranges.includes(range)) return ''
  const redeemsRemaining = Math.max(0, redeemLimit! - redeemCount!)
  const redeemLimitTimeRangeText = t(`bountyDetailsScreen.bountyRedeemLimit.timeRange.${range}`)
  const kind = redeemsRemaining === 0 ? 'notAvailable' : range === 'always' ? 'alwaysAvailable' : 'restrictedAvailable'
  const values = { redeemLimit, redeemCount, redeemLimitTimeRangeText, redeemsRemaining }
  return t(`bountyDetailsScreen.bountyRedeemLimit.limitText.${kind}`, values)
}

const MAX_LENGTH = 70
const heading = /<h.>.*?<\/h.>/

/** The first heading of the description, if it comes early, else its beginning; without HTML. */
export function getShortDescription({ description }: Bounty): string {
  if (!description) return ''
  const found = heading.exec(description)
  const chosen = found && found.index < MAX_LENGTH ? found[0] : description
  const text = decodeHtmlEntities(chosen.replace(/<[^>]*>/g, ''))
  return text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH)} ...` : text
}

const isLater = (date?: string) => Boolean(date) && dayjs(date).isValid() && dayjs(date).isAfter(dayjs())

/** How the customer stands with a contest. */
export function getStateText({ is_expired, valid_from, is_participating, can_participate }: Bounty): string {
  if (is_expired) return t(isLater(valid_from) ? 'sweepstakeComponent.startSoon' : 'sweepstakeComponent.expiredButtonText')
  if (is_participating) return t('sweepstakeComponent.alreadyParticpatingButtonText')
  return t(can_participate ? 'sweepstakeComponent.participateButtonText' : 'sweepstakeComponent.cannotParticipateButtonText')
}
