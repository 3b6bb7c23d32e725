export { PushNotificationDialog } from './app/push/PushNotificationDialog'
export { hasPushPermission, requestPushPermission, requestPushPermissionManually } from './app/push/permission'
export {
  NOTIFICATION_RECEIVED,
  notificationReceived,
  REQUEST_PUSH_PERMISSION,
  SHOW_PUSH_NOTIFICATION,
  USER_NOTIFIED,
} from './app/state'
