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
