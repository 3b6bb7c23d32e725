import type { Region } from '@app/device/map'
import { useResourceList } from '@app/resources'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import type { PlaceChoice } from '../list/placeOrder'
import { PLACES_OVERVIEW_SCHEMA } from '../names'
import type { Place } from '../places'
import { getCmsCollectionKey } from '../state/collectionKeys'
import { fetchClusteredOverviewData } from '../state/requests'
import { getLocationsState } from '../state/state'
import { getZoomLevel, gridQuery, needsReload, type Scope } from './mapScope'

const SETTLED_MS = 200

/** Loads places and clusters for the visible region, and reloads them once the customer has moved the map far enough. */
export function useScopedOverview(isUsed: boolean, start: Region, choice: PlaceChoice) {
  const { width } = useWindowDimensions()
  const [initialRegion] = useState(start)
  const [scope, setScope] = useState<Scope>(() => ({ region: initialRegion, zoom: getZoomLevel(initialRegion, width) }))
  const query = gridQuery(scope, choice)
  const list = useResourceList<Place>(state => getLocationsState(state).placesOverview, {
    key: isUsed ? getCmsCollectionKey({ meta: { schema: PLACES_OVERVIEW_SCHEMA, params: { query } } }) : 'unused',
    load: isUsed && (() => fetchClusteredOverviewData(query)),
  })

  const latest = useRef({ scope, list })
  latest.current = { scope, list }
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const onRegionChange = useCallback(
    (region: Region) => {
      clearTimeout(timer.current)
      timer.current = setTimeout(() => {
        const { scope: before, list: shown } = latest.current
        if (needsReload(before, region, width)) setScope({ region, zoom: getZoomLevel(region, width) })
        else if (shown.status.isError && !shown.status.isBusy) void shown.refresh()
      }, SETTLED_MS)
    },
    [width],
  )
  return { list, initialRegion, onRegionChange }
}
