import { check, RESULTS } from '@app/device/permissions'
import { type DevicePosition, position } from '@app/device/position'
import { useOnReturn } from '@app/resources'
import { locationPermission } from 'brivola.permissions/app/permissions'
import { useRef } from 'react'

const TEN_MINUTES_MS = 600_000
/** About a kilometre. Each new position reloads the list, and customers then have to scroll down again. */
const NEARBY_DEGREES = 0.01

const isNear = ({ coords: a }: DevicePosition, { coords: b }: DevicePosition) =>
  Math.abs(a.latitude - b.latitude) < NEARBY_DEGREES && Math.abs(a.longitude - b.longitude) < NEARBY_DEGREES

/**
 * Calls `update` when customers return to the screen and have moved, or have changed the permission in the device's settings:
 * with `null` if it is forbidden. Never asks them for anything. Does nothing while `known` is undefined, because the screen may not
 * need the position.
 */
export function usePositionUpdates(
  known: DevicePosition | null | undefined,
  update: (found: DevicePosition | null) => void,
): void {
  const latest = useRef(known)
  latest.current = known
  useOnReturn(async () => {
    if (known === undefined) return
    const permission = await check(locationPermission())
    if (permission === RESULTS.BLOCKED && known) return update(null)
    if (permission !== RESULTS.GRANTED || !(await position.servicesOn())) return
    const found = await position.read({ accuracy: 'low', maxAge: TEN_MINUTES_MS, mayAsk: false }).catch(() => null)
    if (found && !(latest.current && isNear(latest.current, found))) update(found)
  })
}
