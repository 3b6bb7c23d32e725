import { openUrl } from '@app/device/links'
import { getStore } from 'brivola.redux/app/store'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { loyaltyApi } from '../loyaltyApi'
import { fillExternalToken } from './externalToken'
import { mayGetToken } from './mayGetToken'
import { withoutTokenPlaceholder } from './placeholders'
import { refreshResources } from './refreshResources'
import { resolveDeepLinkNavigation } from './resolveDeepLinkNavigation'
import type { DeepLinkAction, SideEffect } from './types'

async function openInBrowser(url: string, fromSettings: boolean) {
  const whitelist = getVrelSettings(getStore().getState(), 'loyalty')?.link_token_whitelist
  const isTrusted = fromSettings || mayGetToken(url, whitelist)
  const address = isTrusted ? await fillExternalToken(url) : withoutTokenPlaceholder(url)
  if (!(await openUrl(address, fromSettings))) console.warn('Error opening url in runOpenBrowserSideEffect')
}

/** Whether the friend's code is taken or not, the customer goes where the link wanted. */
async function redeemInvitation(inviteCode: string, action: DeepLinkAction) {
  try {
    await loyaltyApi.redeemInviteCode(inviteCode)
  } catch (error) {
    console.debug('could not redeem silent invite code', (error as Error)?.name)
  }
  resolveDeepLinkNavigation(action)
}

/** What an action does without opening a screen. */
export function runSideEffects(payload: SideEffect) {
  switch (payload.sideEffect) {
    case 'refresh_resources':
      return refreshResources(payload.refreshResources as string[])
    case 'open_browser':
      return void openInBrowser(payload.url ?? '', payload.fromSettings)
    case 'friend_invite':
      return void redeemInvitation(payload.inviteCode, payload.deepLinkAction)
    default:
      return undefined
  }
}
