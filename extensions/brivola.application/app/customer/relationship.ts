import { createExt } from '@app/framework'
import { readAnswer, readList, type State } from '@app/resources'
import { createSelector } from 'reselect'
import type { Shortcut } from '../configuration/types'
import { isAuthenticated } from './selectors'

const loyalty = createExt('tarvik.loyalty')

export const CUSTOMER_RELATIONSHIP_SCHEMA = loyalty('customerRelationship')
export const SHOP_CUSTOMER_RELATIONSHIP_SCHEMA = loyalty('shopCustomerRelationships')

export interface UserStatus {
  id: number | string
  name: string
  /** The URL of the badge's picture. */
  icon?: string
  definition_app?: { brivola_user_group_id?: number | string; show_in_accout_details?: boolean }
}

export interface CustomerRelationship {
  points?: number
  status?: UserStatus[]
  invite_code?: string
  can_redeem_invite_code?: boolean
}

/** The customer's points and status at one shop. Any field is allowed, because the client's filters can use any field. */
export type ShopCustomerRelationship = Record<string, unknown>

/** Returns an empty record if the build lacks the loyalty extension. */
const slice = (state: State) => state['tarvik.loyalty'] ?? {}
const noStatus: UserStatus[] = []

/**
 * Returns the signed-in customer's points and status, or an empty record if nobody is signed in: the device may still have those of
 * a former customer. Use `statusOf` to get the loading status of the result.
 */
export const getCustomerRelationship = (state: State): CustomerRelationship =>
  readAnswer(isAuthenticated(state) ? slice(state).customerRelationship : undefined)
/** Also empty until the status has loaded: check `hasLoaded(getCustomerRelationship(state))`. */
export const getUserStatus: (state: State) => UserStatus[] = createSelector(
  (state: State) => getCustomerRelationship(state).status,
  status => (Array.isArray(status) ? status.filter(Boolean) : noStatus),
)
type GroupId = string | number

/** Returns the user groups to which the customer belongs because of their status. */
export const getStatusGroups = (state: State): GroupId[] =>
  getUserStatus(state).map(({ definition_app }) => definition_app?.brivola_user_group_id ?? '')
/** Returns whether a menu entry is for everybody, or for one of these user groups. Ids may be numbers or strings. */
export function isForGroups({ settings }: Shortcut, groups: GroupId[]): boolean {
  const allowed = settings?.brivolaAuth?.userGroups ?? []
  return !allowed.length || allowed.some(({ id }) => groups.some(group => String(group) === String(id)))
}

export const getInviteCodeRedeemability = (state: State): boolean | undefined =>
  getCustomerRelationship(state).can_redeem_invite_code
export const getShopCustomerRelationships = (state: State): ShopCustomerRelationship[] =>
  readList(slice(state).shopCustomerRelationshipsCollection, state)
