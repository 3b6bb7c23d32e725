import { requestPermissions } from './app/push/registration'
import { showNotification } from './app/push/showNotification'

// For the framework

export { screens } from './app/screens'
export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/start'
export { reducer } from './app/state'
export { brivola } from './app/texts'
export const middleware = [requestPermissions, showNotification]

// For other extensions

export { hasPushPermission, requestPushPermission, requestPushPermissionManually } from './app/push/permission'
export {
  NOTIFICATION_RECEIVED,
  notificationReceived,
  REQUEST_PUSH_PERMISSION,
  SHOW_PUSH_NOTIFICATION,
  USER_NOTIFIED,
} from './app/state'
