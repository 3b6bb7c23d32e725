import { getVrelSettings } from 'tarvik.auth/app/state/selectors'

export interface InviteSettings {
  invite_url?: string
  /** What the friend gets, and what the customer gets who has invited him. */
  invitee_accept_points?: number
  inviter_accept_points?: number
  /** Days after signing up in which a code can be redeemed. */
  redeem_timeout?: number
}

/** Absent while the client's customers can't invite anybody. */
export const getInviteSettings = (state: any): InviteSettings | undefined => getVrelSettings(state, 'friend-invites')
