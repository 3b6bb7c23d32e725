import { isExpired } from '@app/resources'
import type { LocationsState } from './state'

/**
 * Limits the number of stored records. Each move of a map adds a list, and some phones would need seconds to read them all at
 * startup.
 */
const MOST_RECORDS = 500

type Collections = LocationsState['allPlaces']

function chooseNewest(maps: Record<string, Collections>) {
  const all = Object.entries(maps).flatMap(([name, map]) =>
    Object.entries(map ?? {}).map(([key, collection]) => ({ name, key, collection })),
  )
  const fresh = all.filter(({ collection }) => !isExpired(collection) && collection.ids.length)
  fresh.sort((a, b) => (b.collection.$load.changedAt ?? 0) - (a.collection.$load.changedAt ?? 0))
  let count = 0
  // Skips lists that are too long, so that shorter ones can still be stored.
  return fresh.filter(({ collection: { ids } }) => {
    if (count + ids.length > MOST_RECORDS) return false
    count += ids.length
    return true
  })
}

const pickIds = <R>(records: Record<string, R>, ids: Set<string>) =>
  Object.fromEntries(Object.entries(records).filter(([id]) => ids.has(id)))

/** Returns the part of the state that is stored on the device: the newest lists, with their records. */
export function storedPlaces(slice: LocationsState): LocationsState {
  const { allPlaces, featuredPlaces, placesOverview } = slice
  const kept = chooseNewest({ allPlaces, featuredPlaces, placesOverview })
  const mapOf = (name: string) =>
    Object.fromEntries(kept.filter(entry => entry.name === name).map(({ key, collection }) => [key, collection]))
  const idsOf = (...names: string[]) =>
    new Set(kept.filter(({ name }) => names.includes(name)).flatMap(({ collection }) => collection.ids.map(String)))
  return {
    ...slice,
    allPlaces: mapOf('allPlaces'),
    featuredPlaces: mapOf('featuredPlaces'),
    placesOverview: mapOf('placesOverview'),
    places: pickIds(slice.places, idsOf('allPlaces', 'featuredPlaces')),
    overview: pickIds(slice.overview, idsOf('placesOverview')),
  }
}
