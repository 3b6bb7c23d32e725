import { getApp } from '@app/framework'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/stacks/ModalScreens'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { getStore } from 'brivola.redux/app/store'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'
import { openInGlobalModal } from '../modal/openInGlobalModal'
import { isWebView } from './fromOutside'
import { navigateToShortcut } from './navigateToShortcut'
import { navigateToWebviewScreen } from './navigateToWebviewScreen'
import type { DeepLinkAction, GlobalModalPayload } from './types'

let waiting: DeepLinkAction | undefined

function openGlobalModal({ componentName = '', componentProps = {}, position }: Partial<GlobalModalPayload> = {}) {
  getStore().dispatch(openInGlobalModal(componentName, componentProps, position))
}

function navigate(action: DeepLinkAction) {
  const { screen, props = {}, shortcutIds = [], childName, childShortcutIds = [], childProps = {} } = action
  if (action.openInModal) return openInModal(screen ?? '', props)
  if (shortcutIds.length && navigateToShortcut({ shortcutIds, childName, childShortcutIds }, props, childProps)) return
  if (!screen) {
    return console.warn(`resolveDeepLinkNavigation could not\n    be execute with action: ${Object.keys(action).join(', ')}`)
  }
  if (isWebView(screen)) return navigateToWebviewScreen(props)
  if (!Object.hasOwn(getApp().getScreens(), screen)) return console.warn(`The screen "${screen}" is missing in this build.`)
  return NavigationStacks.openStack(NAV_APP_SCREENS_STACK, props, screen)
}

/** Opens what an action wants. Before there is a navigation the last action waits for it. */
export function resolveDeepLinkNavigation(action: DeepLinkAction) {
  if (action.handler === 'GLOBAL_MODAL') return openGlobalModal(action.payload as GlobalModalPayload)
  if (navigationRef.isReady()) return navigate(action)
  waiting = action
}

/** Called once the navigation is there. */
export function followWaitingLink() {
  const action = waiting
  waiting = undefined
  if (action) navigate(action)
}
