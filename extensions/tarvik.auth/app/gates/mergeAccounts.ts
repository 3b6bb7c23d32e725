import { getClientId } from '@app/client'
import { apiOutcome, apiRequest } from '../session/apiRequest'

export interface MergeAnswer {
  success?: boolean
  code?: string
  message?: string
}

/** Connects the customer's older account; a refusal is an answer too. Rejects when the server can't be reached. */
export const mergeAccounts = (customer_id: string): Promise<MergeAnswer> =>
  apiOutcome(apiRequest('/users/merge/', { method: 'POST', query: { client_id: getClientId() }, body: { customer_id } }))
