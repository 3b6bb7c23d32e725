import type { UserProfile } from 'tarvik.auth/app/state/types'
import { ext } from '../names'
import type { BountyLists, Id } from '../records'

export const SET_ALL_BOUNTIES = ext('SET_ALL_BOUNTIES')
export const ADD_PREFERRED_SHOP = ext('ADD_PREFERRED_SHOP')
export const SHOW_QR_CODE_ANIMATION = ext('SHOW_QR_CODE_ANIMATION')

export interface PreferredShop {
  id: Id
  value?: Id
  [field: string]: unknown
}

export const setAllBounties = (bounties: BountyLists) => ({ type: SET_ALL_BOUNTIES, bounties })
/** The customer's last shops come first when he redeems the next time. */
export const addPreferredShop = (shop: PreferredShop, user: UserProfile) => ({ type: ADD_PREFERRED_SHOP, shop, user })
export const setQrCodeAnimationShowCount = () => ({ type: SHOW_QR_CODE_ANIMATION })
