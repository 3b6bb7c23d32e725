import { getExtension } from '@app/framework'
import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state/state'
import type { Middleware } from 'redux'
import { openInGlobalModal } from 'tarvik.vrelmont/app/modal/openInGlobalModal'
import { getInviteCodeRedeemability } from '../relationship/selectors'
import { getInviteSettings } from './inviteSettings'

/** The extension that receives links from outside the app. */
interface LinkReceiver {
  DYNAMIC_LINK_RECEIVED: string
  getReceivedDynamicLink(state: any): string
  resetDynamicLink(): { type: string }
}

function readInviteCode(link: string): string | undefined {
  const [query = ''] = link.split('?')[1]?.split('#') ?? []
  const codes = new URLSearchParams(query).getAll('invite_code')
  return codes.length === 1 ? codes[0] : undefined
}

/** A friend's link opens the dialog for his code, as soon as there is a customer who may redeem one; once in a run. */
export function createInviteLinkHandler(): Middleware {
  let receiver: LinkReceiver | undefined
  let isHandled = false

  return ({ dispatch, getState }) =>
    next =>
    (action: any) => {
      if (!receiver && action?.type === SET_NAVIGATION_INITIALIZED) receiver = getExtension<LinkReceiver>('tarvik.firebase')
      const isReceived = receiver?.DYNAMIC_LINK_RECEIVED !== undefined && action?.type === receiver.DYNAMIC_LINK_RECEIVED
      if (!receiver?.DYNAMIC_LINK_RECEIVED || isHandled || !(isReceived || action?.type === SCREEN_VIEW)) return next(action)

      const state = getState()
      const link = isReceived ? action.payload?.receivedLink : receiver.getReceivedDynamicLink(state)
      const inviteCode = readInviteCode(link ?? '')
      if (inviteCode && getInviteSettings(state) && getInviteCodeRedeemability(state) === true) {
        isHandled = true
        dispatch(receiver.resetDynamicLink())
        dispatch(openInGlobalModal('FriendInviteRedeemModal', { inviteCode }) as any)
      }
      return next(action)
    }
}
