import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiOutcome, apiRequest } from './apiRequest'

export interface InviteCodeAnswer {
  success?: boolean
  points?: number
  code?: string
  message?: string
}

/**
 * Whether a new customer has typed an invite code. If so, the app doesn't also offer them the code from a friend's link, unless the
 * server refuses the typed one.
 */
let isTyped = false
export const noteTypedInviteCode = (value: boolean) => {
  isTyped = value
}
export const wasInviteCodeTyped = () => isTyped

/** Resolves with the server's response, even if the server refuses the code. */
export const redeemInviteCode = (invite_code: string): Promise<InviteCodeAnswer> =>
  apiOutcome(apiRequest(path`/clients/${getClientId()}/invite-code-redeem/`, { method: 'POST', body: { invite_code } }))
