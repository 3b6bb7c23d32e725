import dayjs from 'dayjs'
import { decodeHtmlEntities, formatNumberWithLocale, formatTime } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty } from '../records'
import { t } from '../texts'
import {
  getCustomerRelationshipPoints,
  getNeededPoints,
  getPrice,
  getQuantityLeft,
  isRedeemable,
  isStampCard,
  isUsedUp,
} from './rewardRules'

/** Returns a number of points for translations: `count` selects singular or plural, `amount` is the formatted number. */
export const amountOf = (points = 0) => ({ count: points, amount: formatNumberWithLocale(points) })

const shopName = ({ shop }: Bounty) => shop?.name ?? ''
const currencyOf = (bounty: Bounty) => `${isStampCard(bounty) ? 'stamps' : 'points'}${bounty.shop ? 'OfShop' : ''}` as const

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
  t(collected[currencyOf(bounty)], { ...amountOf(getCustomerRelationshipPoints(bounty)), shopName: shopName(bounty) })

/** Returns the text for the customer's balance. Adds the price, unless the reward costs stamps or a shop's points. */
export const getRewardRedeemAmountMessage = (bounty: Bounty): string =>
  collectedText(bounty) + (currencyOf(bounty) === 'points' ? ` / ${bounty.needed_points ?? 0}` : '')
/** Returns the text for the reward's price. */
export const getRewardReedemableAmountMessage = (bounty: Bounty): string =>
  t(needed[currencyOf(bounty)], { ...amountOf(getNeededPoints(bounty)), shopName: shopName(bounty) })
/** Returns the text for the reward's price in the older design of lists. */
export const requiredText = (bounty: Bounty): string =>
  t(required[currencyOf(bounty)], { ...amountOf(getNeededPoints(bounty)), shopName: shopName(bounty) })

/** Returns a text that replaces the price if the customer has already redeemed the reward, and can't do so again. */
export const usedUpText = (bounty: Bounty): string =>
  isUsedUp(bounty) && !isRedeemable(bounty)
    ? t('bountyDetailsScreen.singleUseRequirementText', { count: bounty.redeem_count })
    : ''

/** Returns a short text with the price of the given quantity, such as "Points: 100". */
export const priceText = (bounty: Bounty, quantity = 1): string =>
  t(
    `redeemInShopBountyScreen.${isStampCard(bounty) ? 'neededStamps' : 'neededPoints'}`,
    amountOf((getNeededPoints(bounty) ?? 0) * quantity),
  )

/**
 * Returns the text for the points that the customer keeps after paying. If they have too few points, the reward is free for them.
 */
export function remainingText(bounty: Bounty, quantity: number): string {
  const points = getCustomerRelationshipPoints(bounty)
  const left = points - getPrice(bounty, quantity)
  return t('redeemInShopBountyScreen.remainingPoints', amountOf(left < 0 ? points : left))
}

/** Returns the text for the expiry date, which is empty if the reward doesn't expire. */
export function getValidUntilText({ valid_until: end }: Bounty): string {
  const validUntil = formatTime(end, 'date')
  return validUntil && t('couponReward.validUntil', { validUntil })
}

/**
 * Returns the text for the points or stamps that the customer has collected for a contest. A shop's contests always use points.
 */
export function contestPointsText(bounty: Bounty): string {
  const values = { ...amountOf(getCustomerRelationshipPoints(bounty)), shopName: shopName(bounty) }
  if (bounty.shop) return t('listBountiesView.redeemShopContestPointsText', values)
  return t(isStampCard(bounty) ? 'listBountiesView.redeemContestStampsText' : 'listBountiesView.redeemContestPointsText', values)
}

const ranges = ['day', 'week', 'month', 'year', 'always'] as const

/**
 * Returns the text about the limit for redemptions, such as "1/3 collected this week". Empty if there is no limit. If the reward is
 * sold out, none remain for this customer either, unless they have already activated theirs.
 */
export function getLimitText(bounty: Bounty): string {
  const { throttle, time_range_redeem_count: redeemCount } = bounty
  const { redeem_limit: redeemLimit, redeem_limit_time_range: range } = throttle ?? {}
  if (!Number.isInteger(redeemLimit) || !Number.isInteger(redeemCount) || !range || !ranges.includes(range)) return ''
  const availability = bounty.is_activated ? undefined : bounty.availability
  const redeemsRemaining = getQuantityLeft({ ...bounty, availability })
  // "0 remaining today" would promise more for tomorrow.
  const redeemLimitTimeRangeText = t(`bountyDetailsScreen.bountyRedeemLimit.timeRange.${availability === 0 ? 'always' : range}`)
  const kind = redeemsRemaining === 0 ? 'notAvailable' : range === 'always' ? 'alwaysAvailable' : 'restrictedAvailable'
  const values = { redeemLimit, redeemCount, redeemLimitTimeRangeText, redeemsRemaining }
  return t(`bountyDetailsScreen.bountyRedeemLimit.limitText.${kind}`, values)
}

/** Returns a text that says how many of a reward the customer can still get, such as "2 remaining this week". */
export function getTimeRangeTextForBounty({ throttle }: Bounty, count: number): string {
  const range = throttle?.redeem_limit_time_range
  const timeRange = range && ranges.includes(range) ? t(`redeemShippingRewardScreen.timeRange.${range}`) : ''
  return t('redeemShippingRewardScreen.itemsLeft', { count, timeRange })
}

const MAX_LENGTH = 70
const heading = /<h.>.*?<\/h.>/
/** Texts from word processors and newsletters can contain styles, whose code isn't text. */
const code = /<(style|script)\b.*?<\/\1>|<!--.*?-->/gis

/**
 * Returns a short version of the description, without HTML: its first heading, or the start of the text if there is no heading
 * near the start.
 */
export function getShortDescription(bounty: Bounty): string {
  const description = bounty.description?.replace(code, '')
  if (!description) return ''
  const found = heading.exec(description)
  const chosen = found && found.index < MAX_LENGTH ? found[0] : description
  const text = decodeHtmlEntities(chosen.replace(/<[^>]*>/g, ''))
  return text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH)} ...` : text
}

const isLater = (date?: string) => Boolean(date) && dayjs(date).isValid() && dayjs(date).isAfter(dayjs())

/** Returns the label of a contest's button, such as "participate" or "already participating". */
export function getStateText({ is_expired, valid_from, is_participating, can_participate }: Bounty): string {
  if (is_expired) return t(isLater(valid_from) ? 'sweepstakeComponent.startSoon' : 'sweepstakeComponent.expiredButtonText')
  if (is_participating) return t('sweepstakeComponent.alreadyParticpatingButtonText')
  return t(can_participate ? 'sweepstakeComponent.participateButtonText' : 'sweepstakeComponent.cannotParticipateButtonText')
}
