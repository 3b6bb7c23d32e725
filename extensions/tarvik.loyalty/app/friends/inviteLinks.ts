import { getExtension } from '@app/framework'
import { hasType, isLoadSuccess, type State } from '@app/resources'
import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { wasInviteCodeTyped } from 'brivola.application/app/customer/redeemInviteCode'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getInviteCodeRedeemability } from 'brivola.application/app/customer/relationship'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import type { Middleware } from 'redux'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { getInviteSettings } from './shareInvitation'

/** The exports of `tarvik.firebase` that are used here. */
interface LinkReceiver {
  DYNAMIC_LINK_RECEIVED: string
  getReceivedDynamicLink(state: State): string
  parseDynamicLinkPayload(link: string): object | null
  resetDynamicLink(): { type: string }
}

function readInviteCode(link: string): string | undefined {
  const [query = ''] = link.split('?')[1]?.split('#') ?? []
  const codes = new URLSearchParams(query).getAll('invite_code')
  return codes.length === 1 ? codes[0] : undefined
}

/**
 * Returns whether there may be a new invite code after this action. `SCREEN_VIEW` is for links that arrive while the app starts.
 */
const mayHaveNewCode = (action: unknown, { DYNAMIC_LINK_RECEIVED }: LinkReceiver) =>
  hasType(action, SCREEN_VIEW, DYNAMIC_LINK_RECEIVED) || isLoadSuccess(action, CUSTOMER_RELATIONSHIP_SCHEMA)

/** If a friend's link has opened the app, offers to redeem the invite code in it. Offers this once per app start. */
export function createInviteLinkHandler(): Middleware {
  let receiver: LinkReceiver | undefined
  let inviteCode: string | undefined
  let isHandled = false

  return ({ dispatch, getState }) =>
    next =>
    action => {
      const result = next(action)
      if (!receiver && hasType(action, SET_NAVIGATION_INITIALIZED)) {
        const installed = getExtension<LinkReceiver>('tarvik.firebase')
        if (installed?.DYNAMIC_LINK_RECEIVED) receiver = installed
      }
      if (!receiver || isHandled || !mayHaveNewCode(action, receiver)) return result

      const state = getState()
      const link = receiver.getReceivedDynamicLink(state)
      // Keeps the code, because a link that also has a target is cleared when the target opens.
      inviteCode = readInviteCode(link) ?? inviteCode
      if (inviteCode && !wasInviteCodeTyped() && getInviteSettings(state) && getInviteCodeRedeemability(state) === true) {
        isHandled = true
        if (!receiver.parseDynamicLinkPayload(link)) dispatch(receiver.resetDynamicLink())
        dispatch(openInGlobalModal('FriendInviteRedeemModal', { inviteCode }))
      }
      return result
    }
}
