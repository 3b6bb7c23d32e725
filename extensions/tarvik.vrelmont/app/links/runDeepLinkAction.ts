import { openUrl } from '@app/device/links'
import { getApp } from '@app/framework'
import { isLost, kindOf } from '@app/resources'
import { apiRepeated } from 'brivola.application/app/customer/apiRequest'
import { redeemInviteCode } from 'brivola.application/app/customer/redeemInviteCode'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { ModalScreens, NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { openInGlobalModal } from '../dialogs/globalModals'
import { redeemAgain } from '../requests/redeemWhenOnline'
import { isWebView } from './fromOutside'
import { navigateToShortcut, openEntry } from './navigateToShortcut'
import { navigateToWebviewScreen } from './openScreen'
import type { DeepLinkAction, GlobalModalPayload, SideEffect } from './payload'
import { fillExternalToken, withoutProfileData } from './placeholders'
import { REFRESHABLE_RESOURCES, refreshResource, refreshResources } from './registry'

let pendingAction: DeepLinkAction | undefined

function openGlobalModal({ componentName = '', componentProps = {}, position }: Partial<GlobalModalPayload> = {}) {
  getStore().dispatch(openInGlobalModal(componentName, componentProps, position))
}

function navigate(action: DeepLinkAction) {
  const { screen, props = {}, shortcutIds = [], childName, childShortcutIds = [], childProps = {} } = action
  // Most screens can only open as modal ones if the menu has an entry of their extension. Otherwise, they open over the tabs.
  if (action.openInModal && screen && ModalScreens.isRegistered(screen)) {
    // With the key, other content opens on top. Otherwise, a friend's second gift would only show the result of the first one.
    return openInModal(screen, { key: JSON.stringify(props), ...props })
  }
  if (shortcutIds.length && navigateToShortcut({ shortcutIds, childName, childShortcutIds }, props, childProps)) return
  if (!screen && (openEntry(childShortcutIds) || openEntry(shortcutIds))) return
  if (!screen) {
    return console.warn(`resolveDeepLinkNavigation could not\n    be execute with action: ${Object.keys(action).join(', ')}`)
  }
  if (isWebView(screen)) return navigateToWebviewScreen(props)
  if (!Object.hasOwn(getApp().getScreens(), screen)) return console.warn('A link names a screen that this build lacks.')
  return NavigationStacks.openStack(NAV_APP_SCREENS_STACK, props, screen)
}

/** Opens an action's screen or modal. Until the navigation is ready, the latest action is kept for `runPendingAction`. */
export function resolveDeepLinkNavigation(action: DeepLinkAction) {
  if (action.handler === 'GLOBAL_MODAL') return openGlobalModal(action.payload as GlobalModalPayload)
  if (navigationRef.isReady()) return navigate(action)
  pendingAction = action
}

/** Opens the pending link. Called once the navigation is ready. */
export function runPendingAction() {
  const action = pendingAction
  pendingAction = undefined
  if (action) navigate(action)
}

async function openInBrowser(url: string, fromSettings: boolean) {
  // The token comes last, because the complete address decides whether the page may get it.
  const address = await fillExternalToken(withoutProfileData(url), fromSettings)
  if (!(await openUrl(address, fromSettings))) console.warn('Error opening url in runOpenBrowserSideEffect')
}

const noteFailure = (error: unknown) => console.debug('could not redeem silent invite code', kindOf(error))
const refreshPoints = () => refreshResource(REFRESHABLE_RESOURCES.POINTS)

/** Redeems a friend's invitation code, then runs the link's action, even if the code was rejected. */
async function redeemInvitation(inviteCode: string, action: DeepLinkAction) {
  try {
    await apiRepeated(() => redeemInviteCode(inviteCode))
  } catch (error) {
    noteFailure(error)
    // The link's page doesn't wait until there is a connection.
    if (isLost(error)) redeemAgain(inviteCode).then(refreshPoints, noteFailure)
  }
  refreshPoints()
  runDeepLinkAction(action)
}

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

/** Runs any action. Returns false if there is nothing to do. */
export function runDeepLinkAction(action: DeepLinkAction): boolean {
  if (!Object.keys(action).length) return false
  if (action.type === 'SIDE_EFFECT') runSideEffects(action.payload as SideEffect)
  else resolveDeepLinkNavigation(action)
  return true
}
