import { entry, readAnswer, readList, type State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { ServerSettings } from '@app/settings/server'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { Activity } from '../history/activities'
import type { Bounty, BountyLists, FavouriteReward, Id, PointPoolRelationship, PointsTransfer, PromoCodeRecord } from '../records'
import type { PreferredShop } from './reducer'

/** Returns this extension's part of the store, or an empty record if the build doesn't contain the extension. */
const slice = (state: State) => state['tarvik.loyalty'] ?? {}

const unfiltered = 'filter_none'
const nothing: never[] = []
const noSettings = {}

export const getBounties = (state: State): BountyLists => readAnswer(slice(state).bounties)
/** Returns a record that contains the list of rewards for each filter. */
export const getFilteredBountiesSource = (state: State): object => slice(state).filteredBountiesCollection
export const getFilteredContestsSource = (state: State): object => slice(state).filteredContestsCollection
export const getFilteredBounties = (state: State, filterKey = unfiltered): Bounty[] =>
  readList(entry(slice(state).filteredBountiesCollection, filterKey), state)
export const getFilteredContests = (state: State, filterKey = unfiltered): Bounty[] =>
  readList(entry(slice(state).filteredContestsCollection, filterKey), state)
export const getFilteredActivityFeed = (state: State, filterKey = unfiltered): Activity[] =>
  readList(entry(slice(state).filteredActivitiesCollection, filterKey), state)
/** Returns the loaded entries of the customer's history. */
export const getActivityFeed = (state: State): Activity[] => readList(slice(state).allActivities, state)
export const getFavouriteRewards = (state: State): FavouriteReward[] => readList(slice(state).favouriteRewardsCollection, state)
export const getFetchedShopBounties = (state: State, shopId: Id): Bounty[] =>
  readList(entry(slice(state).shopBountiesCollection, shopId), state)
export const getPointPoolRelationships = (state: State): PointPoolRelationship[] =>
  readList(slice(state).pointPoolRelationshipsCollection, state)
/** Finds the customer's balance of one kind of points. The id must have the same type as in the data: 5 doesn't match "5". */
export const getPointPoolRelationshipByPointPoolId = (state: State, pointPoolId: Id): PointPoolRelationship | undefined =>
  getPointPoolRelationships(state).find(relationship => relationship.point_pool?.id === pointPoolId)
export const getActivatedPromoBounties = (state: State): PromoCodeRecord[] => readAnswer(slice(state).activatedPromoBounties)
export const getFetchedPromoBounties = (state: State): PromoCodeRecord[] => readAnswer(slice(state).fetchedPromoBounties)

export function getPreferredShops(state: State): PreferredShop[] {
  const user = getUser(state)
  const shops = user && entry(slice(state).userPreferredShops, user.id)
  return Array.isArray(shops) ? shops : nothing
}

export const getQrCodeAnimationShowCount = (state: State): { count: number } => slice(state).qrCodeAnimationShowCount
export const getSendPointsSettings = (state: State): NonNullable<ServerSettings['u2u_transfer']['send_points']> =>
  getVrelSettings(state, 'u2u_transfer')?.send_points ?? noSettings
/** Returns the points that the customer has sent to friends as links. */
export const getSentPoints = (state: State): PointsTransfer[] => readList(slice(state).sendPointsCollection, state)
/** Returns the template for the content of barcodes. It has placeholders for the customer's number and the promo code. */
export const selectPromoCodeTemplateString = (state: State): string | undefined =>
  getVrelSettings(state, 'loyalty')?.promo_code_template_string
