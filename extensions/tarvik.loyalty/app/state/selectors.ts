import type { ServerSettings } from '@app/client/settings/server'
import { entry, readAnswer, readList } from '@app/resources'
import { createSelector } from 'reselect'
import { getUser, getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { ext } from '../names'
import type {
  Bounty,
  BountyLists,
  CustomerRelationship,
  FavouriteReward,
  Id,
  PointsTransfer,
  PromoCodeRecord,
  UserStatus,
} from '../records'
import type { PreferredShop } from './reducer'

/** Empty where the extension's slice is not there. */
const slice = (state: any) => state[ext()] ?? {}
const noStatus: UserStatus[] = []

/** How the customer stands with the client, with its load status. */
export const getCustomerRelationship = (state: any): CustomerRelationship => readAnswer(slice(state).customerRelationship)
export const getUserStatus: (state: any) => UserStatus[] = createSelector(
  (state: any) => getCustomerRelationship(state).status,
  status => (Array.isArray(status) ? status.filter(Boolean) : noStatus),
)
export const getInviteCodeRedeemability = (state: any): boolean | undefined =>
  getCustomerRelationship(state).can_redeem_invite_code
export const getShopCustomerRelationships = (state: any): any[] =>
  readList(slice(state).shopCustomerRelationshipsCollection, state)

const unfiltered = 'filter_none'
const nothing: never[] = []
const noSettings = {}

export const getBounties = (state: any): BountyLists => readAnswer(slice(state).bounties)
/** Every filter has a list of its own; these are the maps that hold them. */
export const getFilteredBountiesSource = (state: any): object => slice(state).filteredBountiesCollection
export const getFilteredContestsSource = (state: any): object => slice(state).filteredContestsCollection
export const getFilteredBounties = (state: any, filterKey = unfiltered): Bounty[] =>
  readList(entry(slice(state).filteredBountiesCollection, filterKey) as any, state)
export const getFilteredContests = (state: any, filterKey = unfiltered): Bounty[] =>
  readList(entry(slice(state).filteredContestsCollection, filterKey) as any, state)
export const getFilteredActivityFeed = (state: any): any[] => readList(slice(state).filteredActivitiesCollection, state)
/** All of it. */
export const getActivityFeed = (state: any): any[] => readList(slice(state).allActivities, state)
export const getFavouriteRewards = (state: any): FavouriteReward[] => readList(slice(state).favouriteRewardsCollection, state)
export const getFetchedShopBounties = (state: any, shopId: Id): Bounty[] =>
  readList(entry(slice(state).shopBountiesCollection, shopId) as any, state)
export const getPointPoolRelationships = (state: any): any[] => readList(slice(state).pointPoolRelationshipsCollection, state)
/** The id counts with its type: 5 is not "5". */
export const getPointPoolRelationshipByPointPoolId = (state: any, pointPoolId: Id): any =>
  getPointPoolRelationships(state).find(relationship => relationship.point_pool?.id === pointPoolId)
export const getActivatedPromoBounties = (state: any): PromoCodeRecord[] => readAnswer(slice(state).activatedPromoBounties)
export const getFetchedPromoBounties = (state: any): PromoCodeRecord[] => readAnswer(slice(state).fetchedPromoBounties)

export function getPreferredShops(state: any): PreferredShop[] {
  const user = getUser(state)
  const shops = user && entry(slice(state).userPreferredShops, user.id)
  return Array.isArray(shops) ? shops : nothing
}

export const getQrCodeAnimationShowCount = (state: any): { count: number } => slice(state).qrCodeAnimationShowCount
export const getSendPointsSettings = (state: any): NonNullable<ServerSettings['u2u_transfer']['send_points']> =>
  getVrelSettings(state, 'u2u_transfer')?.send_points ?? noSettings
/** Links with points that the customer has made for friends. */
export const getSentPoints = (state: any): PointsTransfer[] => readList(slice(state).sendPointsCollection, state)
/** With places for the customer's id and the code. */
export const selectPromoCodeTemplateString = (state: any): string | undefined =>
  getVrelSettings(state, 'loyalty')?.promo_code_template_string
