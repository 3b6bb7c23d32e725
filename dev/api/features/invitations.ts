import { send } from '../server/answers'
import { refuseWith200 } from '../server/refusals'
import type { App } from '../server/request'
import { fieldsOf, signedIn } from '../server/request'
import { customerData } from '../server/sampleData'
import type { World } from '../server/world'
import { accounts } from './accounts/accounts'
import type { Account } from './accounts/types'
import { activities } from './points/activities'
import { movePoints } from './points/movePoints'
import { settings } from './settings/settings'

/** The friend whose invitation the customer has accepted. Removed once both have received their points. */
const acceptedFrom = customerData<{ friend?: string }>(() => ({}), {})

export function routes(app: App, world: World) {
  app.post('/api/v1/clients/:client/invite-code-redeem', c =>
    send(c, redeemInvitation(world, signedIn(c), fieldsOf(c).invite_code)),
  )
}

/**
 * Redeems a friend's invitation code. Both customers get points as soon as the new customer has confirmed their email address
 * and bought something.
 */
function redeemInvitation(world: World, account: Account, code: unknown) {
  if (!code) throw refuseWith200('MISSING_INVITE_CODE_PARAM')
  const wanted = String(code).trim().toUpperCase()
  const friend = accounts.of(world).find(({ relationship }) => relationship.invite_code === wanted)
  if (!friend || friend === account) throw refuseWith200('INVITE_CODE_INVALID')
  if (!account.relationship.can_redeem_invite_code) throw refuseWith200('CANNOT_REDEEM_INVITE_CODE')

  account.relationship.can_redeem_invite_code = false
  acceptedFrom.of(world, account).friend = friend.name
  const answer = { success: true, points: rewardsFor(world).invitee, code: missingStep(world, account) }
  creditInvitation(world, account)
  return answer
}

const rewardsFor = (world: World) => {
  const { inviter_accept_points: inviter = 0, invitee_accept_points: invitee = 0 } = settings.of(world)['friend-invites'] ?? {}
  return { inviter, invitee }
}

function missingStep(world: World, account: Account) {
  if (!account.profile.notificationpreferences.is_email_verified) return 'INVITE_NEEDS_EMAIL_VERIFICATION'
  const hasBought = activities.of(world, account).some(({ activity_code }) => activity_code === 'PURCHASE')
  return hasBought ? undefined : 'INVITE_NEEDS_PURCHASE_VERIFICATION'
}

/** Adds the points for an accepted invitation, if the new customer has completed all steps. Must be called after each step. */
export function creditInvitation(world: World, account: Account) {
  const accepted = acceptedFrom.of(world, account)
  const friend = accounts.of(world).find(({ name }) => name === accepted.friend)
  if (!friend || missingStep(world, account)) return
  accepted.friend = undefined
  const { inviter, invitee } = rewardsFor(world)
  const message = { de: 'Einladung angenommen', en: 'Invitation accepted' }
  movePoints(world, account, invitee, { code: 'INVITE', message })
  movePoints(world, friend, inviter, { code: 'INVITE', message })
}
