import { readAnswer, readList } from '@app/resources'
import { ext } from '../names'
import type { CustomerRelationship, UserStatus } from '../records'

const slice = (state: any) => state[ext()]
const noStatus: UserStatus[] = []

/** How the customer stands with the client, with its load status. */
export const getCustomerRelationship = (state: any): CustomerRelationship => readAnswer(slice(state)?.customerRelationship)
export const getUserStatus = (state: any): UserStatus[] => getCustomerRelationship(state).status ?? noStatus
export const getInviteCodeRedeemability = (state: any): boolean | undefined =>
  getCustomerRelationship(state).can_redeem_invite_code
export const getShopCustomerRelationships = (state: any): any[] =>
  readList(slice(state)?.shopCustomerRelationshipsCollection, state)
