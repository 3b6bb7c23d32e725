import * as System from 'react-native-permissions'
import type { PermissionNames, Permissions } from './dev'

export type { Rationale, Result } from './dev'
export { RESULTS } from './names'

export const PERMISSIONS: PermissionNames = System.PERMISSIONS

// Names come from `PERMISSIONS`, or from a client's settings: the package answers "unavailable" to one it does not know.
type Name = System.Permission

export const check: Permissions['check'] = type => System.check(type as Name)
export const checkMultiple: Permissions['checkMultiple'] = types => System.checkMultiple(types as Name[])
export const requestMultiple: Permissions['requestMultiple'] = types => System.requestMultiple(types as Name[])
export const checkNotifications: Permissions['checkNotifications'] = () => System.checkNotifications()
export const openSettings: Permissions['openSettings'] = () => System.openSettings()

export const request: Permissions['request'] = (type, rationale) =>
  System.request(type as Name, rationale && { ...rationale, buttonPositive: 'OK' })

export const requestNotifications: Permissions['requestNotifications'] = options =>
  System.requestNotifications(options as System.NotificationOption[])
