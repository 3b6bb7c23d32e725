import { afterInteractions } from '@app/device/after-interactions'
import type { Point, Region } from '@app/device/map'
import { position } from '@app/device/position'
import { useEffect, useRef, useState } from 'react'
import type { MapProps } from './markers'

const DEFAULT_SPAN = { latitudeDelta: 0.01, longitudeDelta: 0.01 }
const FALLBACK_REGION: Region = { latitude: 45.8, longitude: 16, latitudeDelta: 0.1, longitudeDelta: 0.1 }

/** Returns undefined if the customer refuses to share their position or the device can't find it. */
async function getUserLocation(): Promise<Point | undefined> {
  try {
    const { latitude, longitude } = (await position.read()).coords
    return { latitude, longitude }
  } catch {
    return undefined
  }
}

/**
 * Returns the region where a map opens: with `focusUserLocation` the customer's position, otherwise the given region or the first
 * marker. If that is unknown, returns a fallback.
 */
export async function resolveInitialRegion({ focusUserLocation, initialRegion, markers }: MapProps): Promise<Region> {
  const chosen = focusUserLocation ? await getUserLocation() : (initialRegion ?? markers?.[0])
  const { latitude, longitude, ...span } = (chosen ?? FALLBACK_REGION) as Point & Partial<Region>
  const { latitudeDelta, longitudeDelta } = { ...DEFAULT_SPAN, ...span }
  return { latitude, longitude, latitudeDelta, longitudeDelta }
}

/** Returns the region that a map shows first. There is none until the screen's transition has ended. */
export function useInitialRegion(props: MapProps): Region | undefined {
  const [initialRegion, setInitialRegion] = useState<Region>()
  const first = useRef(props)

  useEffect(() => {
    let cancel: (() => void) | undefined
    let isMounted = true
    resolveInitialRegion(first.current).then(region => {
      if (isMounted) cancel = afterInteractions(() => setInitialRegion(region))
    })
    return () => {
      isMounted = false
      cancel?.()
    }
  }, [])
  return initialRegion
}
