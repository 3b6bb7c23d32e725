import { API_ENDPOINT, getClientId } from '@app/client'
import { path, request } from '@app/resources'
import { resolveResponse } from 'tarvik.vrelmont/app/responses/resolveResponse'

export interface MergeAnswer {
  success?: boolean
  code?: string
  message?: string
}

/** Connects the customer's older account. Rejects when the server can't be reached or does not answer in JSON. */
export async function mergeAccounts(customerId: string, accessToken: string): Promise<MergeAnswer> {
  const response = await request(`${API_ENDPOINT}/users/merge/?${path`client_id=${getClientId()}`}`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', Authorization: `Token ${accessToken}` },
    body: JSON.stringify({ customer_id: customerId }),
  })
  const { responseJson } = await resolveResponse(response)
  return responseJson
}
