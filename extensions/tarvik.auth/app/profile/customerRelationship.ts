import { getExtension } from '@app/framework'
import type { Dispatch } from '@app/resources'

/** Unlocks the shortcuts of a user group. */
export interface UserStatus {
  definition_app?: { brivola_user_group_id?: string | number }
}

interface Loyalty {
  getUserStatus?(state: any): UserStatus[] | undefined
  fetchCustomerRelationship?(): (dispatch: Dispatch, getState: () => any) => unknown
}

// Points and statuses are kept by the loyalty extension.
const getLoyalty = () => getExtension<Loyalty>('tarvik.loyalty')

export const getUserStatus = (state: any): UserStatus[] => getLoyalty()?.getUserStatus?.(state) ?? []

export const fetchCustomerRelationship = () => async (dispatch: Dispatch) => {
  const fetch = getLoyalty()?.fetchCustomerRelationship
  if (fetch) await dispatch(fetch())
}
