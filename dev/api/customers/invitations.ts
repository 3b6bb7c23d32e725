import type { Account } from '../accounts'
import { refuseWith200 } from '../refusals'
import type { World } from '../world'
import { belongingsOf } from './belongings'
import { movePoints } from './movePoints'

/** Points for both sides. Who has not confirmed his address, or has bought nothing yet, gets them later. */
export function redeemInvitation(world: World, account: Account, code: unknown) {
  if (!code) throw refuseWith200('MISSING_INVITE_CODE_PARAM')
  const wanted = String(code).trim().toUpperCase()
  const friend = world.data.accounts.find(({ relationship }) => relationship.invite_code === wanted)
  if (!friend || friend === account) throw refuseWith200('INVITE_CODE_INVALID')
  if (!account.relationship.can_redeem_invite_code) throw refuseWith200('CANNOT_REDEEM_INVITE_CODE')

  account.relationship.can_redeem_invite_code = false
  belongingsOf(world, account).invitedBy = friend.name
  const answer = { success: true, points: rewardsFor(world).invitee, code: missingStep(world, account) }
  creditInvitation(world, account)
  return answer
}

const rewardsFor = ({ data }: World) => {
  const { inviter_accept_points: inviter = 0, invitee_accept_points: invitee = 0 } = data.settings['friend-invites'] ?? {}
  return { inviter, invitee }
}

function missingStep(world: World, account: Account) {
  if (!account.profile.notificationpreferences.is_email_verified) return 'INVITE_NEEDS_EMAIL_VERIFICATION'
  const hasBought = belongingsOf(world, account).activities.some(({ activity_code }) => activity_code === 'PURCHASE')
  return hasBought ? undefined : 'INVITE_NEEDS_PURCHASE_VERIFICATION'
}

/** Credits an accepted invitation once nothing is missing any more: called after each of the steps. */
export function creditInvitation(world: World, account: Account) {
  const belongings = belongingsOf(world, account)
  const friend = world.data.accounts.find(({ name }) => name === belongings.invitedBy)
  if (!friend || missingStep(world, account)) return
  belongings.invitedBy = undefined
  const { inviter, invitee } = rewardsFor(world)
  const message = { de: 'Einladung angenommen', en: 'Invitation accepted' }
  movePoints(world, account, invitee, { code: 'INVITE', message })
  movePoints(world, friend, inviter, { code: 'INVITE', message })
}
