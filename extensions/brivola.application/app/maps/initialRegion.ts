import type { Region } from '@app/device/map'
import { position } from '@app/device/position'
import type { Coordinate, MapProps } from './markers'

const DEFAULT_SPAN = { latitudeDelta: 0.01, longitudeDelta: 0.01 }
const FALLBACK_REGION: Region = { latitude: 45.8, longitude: 16, latitudeDelta: 0.1, longitudeDelta: 0.1 }

/** A refused position, and one that never comes, count as none. */
async function getUserLocation(): Promise<Coordinate | undefined> {
  try {
    const { latitude, longitude } = (await position.read()).coords
    return { latitude, longitude }
  } catch {
    return undefined
  }
}

/** Where a map opens: at the customer, at the given region, at the first marker, else somewhere. */
export async function resolveInitialRegion({ focusUserLocation, initialRegion, markers }: MapProps): Promise<Region> {
  const chosen = focusUserLocation ? await getUserLocation() : (initialRegion ?? markers?.[0])
  const { latitude, longitude, ...span } = (chosen ?? FALLBACK_REGION) as Coordinate & Partial<Region>
  const { latitudeDelta, longitudeDelta } = { ...DEFAULT_SPAN, ...span }
  return { latitude, longitude, latitudeDelta, longitudeDelta }
}
