import { NativeMap, type Pin, type Region } from '@app/device/map'
import { bindStyle } from '@app/kit'
import { type PinOptions, usePins } from 'brivola.application/app/maps/usePins'
import { t as application } from 'brivola.application/app/texts'
import { useMemo } from 'react'
import { ext } from '../names'
import { t } from '../texts'
import { CountBadge } from './CountBadge'
import { badgeText, type PlaceMarker } from './markers'

/** The markers are single places, and clusters formed by the server. */
interface ServersideClusteredMapViewProps extends PinOptions<PlaceMarker> {
  initialRegion: Region
  onRegionChange: (region: Region) => void
}

const FAR_ENOUGH = 5

export const ServersideClusteredMapView = bindStyle(ext('ServersideClusteredMapView'))<ServersideClusteredMapViewProps>(props => {
  const { markers, initialRegion, onRegionChange, style } = props
  const pinOf = usePins(props)
  const pins = useMemo(
    () =>
      markers.map((marker): Pin => {
        const { latitude, longitude, placeId, count } = marker
        if (!count) return pinOf(marker)
        const view = <CountBadge count={count} text={badgeText(count)} style={style} />
        return {
          key: String(placeId ?? `${latitude}-${longitude}`),
          latitude,
          longitude,
          label: t('accessibility.placesHere', { count }),
          view,
        }
      }),
    [markers, pinOf, style],
  )
  return (
    <NativeMap
      label={application('mapLabel')}
      style={{ flex: 1 }}
      minZoom={FAR_ENOUGH}
      initialRegion={initialRegion}
      pins={pins}
      showsUserLocation
      onRegionChange={onRegionChange}
    />
  )
})
