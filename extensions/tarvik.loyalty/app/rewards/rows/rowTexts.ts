import type { Bounty } from '../../records'
import { t } from '../../texts'
import { amountOf, getCollectedPoints, isStampCard } from '../standing'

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
  t(collected[kindOf(bounty)], { ...amountOf(getCollectedPoints(bounty)), shopName: shopName(bounty) })
export const neededText = (bounty: Bounty): string =>
  t(needed[kindOf(bounty)], { ...amountOf(bounty.needed_points), shopName: shopName(bounty) })
/** The older layout tells what it costs, whoever looks at it. */
export const requiredText = (bounty: Bounty): string =>
  t(required[kindOf(bounty)], { ...amountOf(bounty.needed_points), shopName: shopName(bounty) })

/** A shop's contest always counts in points. */
export function contestPointsText(bounty: Bounty): string {
  const values = { ...amountOf(getCollectedPoints(bounty)), shopName: shopName(bounty) }
  if (bounty.shop) return t('listBountiesView.redeemShopContestPointsText', values)
  return t(isStampCard(bounty) ? 'listBountiesView.redeemContestStampsText' : 'listBountiesView.redeemContestPointsText', values)
}
