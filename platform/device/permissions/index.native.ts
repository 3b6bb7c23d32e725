import { showAlert } from '@app/device/alert'
import { customerReturns } from '@app/device/app-state/customerReturns'
import { runExclusively } from '@app/device/turns'
import { TurboModuleRegistry } from 'react-native'
import * as System from 'react-native-permissions'
import type { PermissionNames, Permissions, Rationale, Result } from './dev'
import { each } from './each'
import { RESULTS } from './names'

export type { Rationale, Result } from './dev'
export { RESULTS } from './names'

export const PERMISSIONS: PermissionNames = System.PERMISSIONS

// Names come from `PERMISSIONS` or from a client's settings. The package returns "unavailable" for unknown names.
type Name = System.Permission

/**
 * Asks the customer after they have answered the previous question. Android refuses a question while another one is open, and may
 * never answer it. So the next one doesn't wait for an answer if the customer is back in the app.
 */
const inTurn = <Answer>(ask: () => Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    void runExclusively('permission', () => Promise.race([ask().then(resolve, reject), customerReturns()]))
  })

const { ACCESS_FINE_LOCATION: exactPosition, ACCESS_COARSE_LOCATION: roughPosition } = System.PERMISSIONS.ANDROID

/**
 * Android may ignore a request for only the exact position, so this also asks for the approximate one. Either permission is
 * enough.
 */
async function positionResult(ask: typeof System.checkMultiple): Promise<Result> {
  const answers = await ask([exactPosition, roughPosition])
  return answers[roughPosition] === RESULTS.GRANTED ? RESULTS.GRANTED : answers[exactPosition]
}

async function requestPosition(rationale?: Rationale): Promise<Result> {
  // The approximate position is enough, and also counts as granted. Otherwise, the app would ask again on every visit.
  if ((await check(exactPosition)) === RESULTS.GRANTED) return RESULTS.GRANTED
  if (rationale && (await hasRefused(exactPosition))) await explain(rationale)
  return positionResult(types => inTurn(() => System.requestMultiple(types)))
}

type AndroidPermissions = { getConstants(): object; shouldShowRequestPermissionRationale(type: string): Promise<boolean> }
const hasRefused = async (type: string) =>
  TurboModuleRegistry.get<AndroidPermissions>('PermissionsAndroid')?.shouldShowRequestPermissionRationale(type)

const explain = ({ title, message }: Rationale) =>
  new Promise<true>(resolve => showAlert(title, message, [{ text: 'OK', onPress: () => resolve(true) }]))

export const check: Permissions['check'] = type =>
  type === exactPosition ? positionResult(System.checkMultiple) : System.check(type as Name)

export const request: Permissions['request'] = (type, rationale) =>
  type === exactPosition
    ? requestPosition(rationale)
    : inTurn(() => System.request(type as Name, rationale && (() => explain(rationale))))

export const checkMultiple: Permissions['checkMultiple'] = types => each(types, check)
export const requestMultiple: Permissions['requestMultiple'] = types => each(types, type => request(type))
export const checkNotifications: Permissions['checkNotifications'] = () => System.checkNotifications()
export const openSettings: Permissions['openSettings'] = () => System.openSettings()

export const requestNotifications: Permissions['requestNotifications'] = options =>
  inTurn(() => System.requestNotifications(options as System.NotificationOption[]))
