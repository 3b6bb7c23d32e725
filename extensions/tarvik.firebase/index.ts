import { receiveLinks } from './app/links/receiveLinks'

let stopReceiving: (() => void) | undefined

// For the framework

export { navigateOnDynamicLinkMiddleware as middleware } from './app/links/followLinks'
export { reducer } from './app/links/state'
export function appDidFinishLaunching() {
  stopReceiving = receiveLinks()
}
export const appWillUnmount = () => stopReceiving?.()

// For other extensions

export { parseDynamicLinkPayload } from './app/links/parseDynamicLinkPayload'
export {
  DYNAMIC_LINK_RECEIVED,
  DYNAMIC_LINK_RESET,
  getReceivedDynamicLink,
  resetDynamicLink,
  setDynamicLinkReceived,
} from './app/links/state'
