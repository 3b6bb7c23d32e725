import { getStore } from 'brivola.redux/app/store'
import { whenReady } from 'tarvik.vrelmont/app/whenReady'
import { navigateOnDynamicLinkMiddleware } from './app/links/followLinks'
import { receiveDeferredLink, receiveLinks } from './app/links/receiveLinks'
import { clearBadge, logoutMiddleware, navigateOnPushNotificationMiddleware, tidyUpAfterLogout } from './app/push/followPush'
import { receivePush } from './app/push/receivePush'

let stops: (() => void)[] = []

// For the framework

export { reducer } from './app/links/state'
export { brivola } from './app/texts'
export const middleware = [clearBadge, logoutMiddleware, navigateOnPushNotificationMiddleware, navigateOnDynamicLinkMiddleware]
/** Links and messages are noticed at once; what needs session or settings waits for them. */
export function appDidFinishLaunching() {
  stops = [receiveLinks(), receivePush()]
  whenReady(() => {
    receiveDeferredLink()
    tidyUpAfterLogout(getStore().getState()).catch(error => console.warn('The push token was not deleted:', error?.name))
  })
}
export function appWillUnmount() {
  for (const stop of stops.splice(0)) stop()
}

// For other extensions

export { hasPushPermission } from 'tarvik.messaging-center/app/push/permission'
export { parseDynamicLinkPayload } from './app/links/parseDynamicLinkPayload'
export {
  DYNAMIC_LINK_RECEIVED,
  DYNAMIC_LINK_RESET,
  getReceivedDynamicLink,
  PUSH_NOTIFICATION_CLICKED,
  pushNotificationClicked,
  resetDynamicLink,
  SET_LAST_PUSH_NOTIFICATION_ID,
  setDynamicLinkReceived,
} from './app/links/state'
export { logMessageEvent } from './app/push/messageEvents'
export { checkGooglePlayServices } from './app/push/playServices'
