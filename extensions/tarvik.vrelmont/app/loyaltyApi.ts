import { API_ENDPOINT, getClientId } from '@app/client'
import { path, request } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { getAuthHeader } from 'tarvik.auth/app/requests/authHeader'
import type { LocationIdentifier } from './links/types'
import { isSuccessful, resolveResponse } from './responses/resolveResponse'

type Id = string | number
const json = { 'Content-Type': 'application/json' }
const acceptsJson = { Accept: 'application/json' }

/** A request below the API's address, in the customer's name. */
export function send(address: string, method = 'GET', headers: Record<string, string> = json, body?: object) {
  const authorization = getAuthHeader(getStore().getState())
  return request(API_ENDPOINT + address, {
    method,
    headers: { ...headers, ...(authorization && { Authorization: authorization }) },
    body: body instanceof FormData ? body : body && JSON.stringify(body),
  })
}

/** Rejects a refusal, and an answer that is no JSON. */
const read = async (address: string, method?: string, body?: object) =>
  (await resolveResponse(await send(address, method, json, body), true)).responseJson

/** The answer to a wish that may be refused. Only a successful status can carry a success. */
export async function readOutcome(response: Response): Promise<any> {
  const { success, ...answer } = await response.json()
  return success === undefined || (success && !isSuccessful(response)) ? answer : { ...answer, success }
}

/** Loyalty calls whose answers the calling screen handles itself. */
export const loyaltyApi = {
  /** Answers the server's JSON, a refusal too. Form data carries the answers of a form beside the fields. */
  async redeemBounty(fields: object | FormData) {
    // The boundary of form data is the platform's to write.
    const headers = fields instanceof FormData ? acceptsJson : { ...acceptsJson, ...json }
    return readOutcome(await send(path`/clients/${getClientId()}/bounties/redeem/`, 'POST', headers, fields))
  },

  async redeemInviteCode(code: string) {
    const headers = { ...acceptsJson, ...json }
    return readOutcome(await send(path`/clients/${getClientId()}/invite-code-redeem/`, 'POST', headers, { invite_code: code }))
  },

  /** Never rejects. */
  async redeemTransferPoints(transferId: Id): Promise<{ status: string; errorCode?: string; [field: string]: unknown }> {
    try {
      const address = path`/customer-relationships/u2u-transfer/${transferId}/`
      const response = await send(address, 'PATCH', { ...acceptsJson, ...json }, { status: 'REDEEMED' })
      const answer = await response.json()
      return response.ok ? answer : { status: 'ERROR', errorCode: answer.code }
    } catch {
      return { status: 'ERROR', errorCode: '' }
    }
  },

  /** What the server wants to ask after something that earned points. */
  fetchAvailableActionsAfterEvent(event: Partial<LocationIdentifier> & Record<string, unknown>, shopId?: Id) {
    const fields = { ...event, ...(shopId && { shop_id: shopId }) }
    return read('/customer-relationships/available-actions-after-notification/?v2=true', 'POST', fields)
  },

  fetchTotalRewardSavingsAmount: () => read(path`/clients/${getClientId()}/bounties/savings/`),

  fetchFreeRewardUsages: (rewardId: Id) =>
    read(path`/clients/${getClientId()}/bounties/${rewardId}/redeemable-free-reward-usages/`),

  async fetchPointPoolById(key?: string) {
    if (!key) throw new Error('Stamp pass key is not provided')
    return read(path`/clients/${getClientId()}/point_pool/${key}/`)
  },
}
