export { hasPushPermission, requestPushPermissionManually } from './app/push/permission'
export { brivola } from './app/translations'
