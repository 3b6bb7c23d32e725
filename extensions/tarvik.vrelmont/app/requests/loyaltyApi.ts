import { getClientId } from '@app/client'
import { isRequestFailure, path } from '@app/resources'
import { apiOutcome, apiRequest } from 'tarvik.auth/app/session/apiRequest'
import type { LocationIdentifier } from '../links/payload'

type Id = string | number

const client = (address: string) => path`/clients/${getClientId()}` + address

/** Loyalty calls whose answers the calling screen handles itself. */
export const loyaltyApi = {
  /** Answers a refusal too. Form data carries the answers of a form beside the fields. */
  redeemBounty: (body: object | FormData): Promise<any> =>
    apiOutcome(apiRequest(client('/bounties/redeem/'), { method: 'POST', body })),

  /** Answers a refusal too. */
  redeemInviteCode: (invite_code: string): Promise<any> =>
    apiOutcome(apiRequest(client('/invite-code-redeem/'), { method: 'POST', body: { invite_code } })),

  /** Never rejects. */
  async redeemTransferPoints(transferId: Id): Promise<{ status: string; errorCode?: string; [field: string]: unknown }> {
    try {
      const address = path`/customer-relationships/u2u-transfer/${transferId}/`
      return await apiRequest(address, { method: 'PATCH', body: { status: 'REDEEMED' } })
    } catch (error) {
      return { status: 'ERROR', errorCode: (isRequestFailure(error) && error.payload.response?.code) || '' }
    }
  },

  /** What the server wants to ask after something that earned points. */
  fetchAvailableActionsAfterEvent(event: Partial<LocationIdentifier> & Record<string, unknown>, shopId?: Id): Promise<any> {
    const body = { ...event, ...(shopId && { shop_id: shopId }) }
    return apiRequest('/customer-relationships/available-actions-after-notification/?v2=true', { method: 'POST', body })
  },

  fetchTotalRewardSavingsAmount: (): Promise<any> => apiRequest(client('/bounties/savings/')),

  fetchFreeRewardUsages: (rewardId: Id): Promise<any> =>
    apiRequest(client(path`/bounties/${rewardId}/redeemable-free-reward-usages/`)),

  async fetchPointPoolById(key?: string): Promise<any> {
    if (!key) throw new Error('Stamp pass key is not provided')
    return apiRequest(client(path`/point_pool/${key}/`))
  },
}
