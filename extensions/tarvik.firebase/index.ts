import { kindOf } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { navigateOnDynamicLinkMiddleware } from './app/links/followLinks'
import { receiveDeferredLink, receiveLinks } from './app/links/receiveLinks'
import { clearBadge, logoutMiddleware, navigateOnPushNotificationMiddleware, tidyUpAfterLogout } from './app/push/followPush'
import { receivePush } from './app/push/receivePush'

let stops: (() => void)[] = []

export { reducer } from './app/state'
export { brivola } from './app/texts'
export const middleware = [clearBadge, logoutMiddleware, navigateOnPushNotificationMiddleware, navigateOnDynamicLinkMiddleware]
/** Starts listening for links and push messages. They are kept until the app is ready to open them. */
export function appDidMount() {
  stops = [receiveLinks(), receivePush()]
}
export function appDidFinishLaunching() {
  receiveDeferredLink()
  tidyUpAfterLogout(getStore().getState()).catch(error => console.warn('The push token was not deleted:', kindOf(error)))
}
export function appWillUnmount() {
  for (const stop of stops.splice(0)) stop()
}

// Other extensions find these exports with `getExtension`.
export { parseDynamicLinkPayload } from './app/links/parseDynamicLinkPayload'
export { DYNAMIC_LINK_RECEIVED, getReceivedDynamicLink, resetDynamicLink, setDynamicLinkReceived } from './app/state'
