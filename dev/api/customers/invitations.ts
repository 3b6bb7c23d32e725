import type { Account } from '../accounts'
import { refuseWith200 } from '../refusals'
import type { World } from '../world'
import { movePoints } from './movePoints'

/** Points for both sides. Who has not confirmed his address gets them later. */
export function redeemInvitation(world: World, account: Account, code: unknown) {
  if (!code) throw refuseWith200('MISSING_INVITE_CODE_PARAM')
  const wanted = String(code).trim().toUpperCase()
  const friend = world.data.accounts.find(({ relationship }) => relationship.invite_code === wanted)
  if (!friend || friend === account) throw refuseWith200('INVITE_CODE_INVALID')
  if (!account.relationship.can_redeem_invite_code) throw refuseWith200('CANNOT_REDEEM_INVITE_CODE')

  account.relationship.can_redeem_invite_code = false
  const { inviter_accept_points = 0, invitee_accept_points = 0 } = (world.data.settings as any)['friend-invites'] ?? {}
  if (!account.profile.notificationpreferences.is_email_verified) {
    return { success: true, points: invitee_accept_points, code: 'INVITE_NEEDS_EMAIL_VERIFICATION' }
  }
  const message = { de: 'Einladung angenommen', en: 'Invitation accepted' }
  movePoints(world, account, invitee_accept_points, { code: 'INVITE', message })
  movePoints(world, friend, inviter_accept_points, { code: 'INVITE', message })
  return { success: true, points: invitee_accept_points }
}
