import type { DevicePosition } from '@app/device/position'
import { copyStatics } from '@app/framework'
import type { ComponentType } from 'react'
import { useCurrentLocation } from './useCurrentLocation'

interface CurrentLocationProps {
  currentLocation?: DevicePosition
  checkPermissionStatus: () => Promise<void>
}

/** Hands a screen the customer's position, and the function that asks for it. */
export function currentLocation<Props extends object>(Screen: ComponentType<Props & CurrentLocationProps>): ComponentType<Props> {
  const CurrentLocation = (props: Props) => <Screen {...props} {...useCurrentLocation()} />
  return copyStatics(Screen, CurrentLocation)
}
