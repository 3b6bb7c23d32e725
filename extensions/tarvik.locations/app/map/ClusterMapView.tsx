import { NativeMap, type Pin, type Region } from '@app/device/map'
import { bindStyle, leafStyle } from '@app/kit'
import { type PinOptions, usePins } from 'brivola.application/app/maps/usePins'
import { t as application } from 'brivola.application/app/texts'
import { useMemo, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { ext } from '../names'
import { t } from '../texts'
import { CountBadge } from './CountBadge'
import { clusterPins, MOST_SINGLE_PINS } from './clusterPins'
import { badgeText, type PlaceMarker } from './markers'

interface ClusterMapViewProps extends PinOptions<PlaceMarker> {
  initialRegion: Region
  clusterExtent?: number
  /** Whether places that are close to each other are combined into clusters. */
  isClustered: boolean
  showsUserLocation?: boolean
}

/** Shows a pin for each place. With `isClustered`, pins that would overlap are replaced by one with the number of places. */
export const ClusterMapView = bindStyle(ext('ClusterMapView'))<ClusterMapViewProps>(props => {
  const { markers, initialRegion, clusterExtent = 128, showsUserLocation, style } = props
  const isClustered = props.isClustered || markers.length > MOST_SINGLE_PINS
  const { width } = useWindowDimensions()
  const [region, setRegion] = useState(initialRegion)
  const [target, setTarget] = useState<Region>()
  const pinOf = usePins(props)
  const clusters = useMemo(
    () => isClustered && clusterPins(markers, width, clusterExtent),
    [isClustered, markers, width, clusterExtent],
  )

  const pins = useMemo(() => {
    if (!clusters) return markers.map(pinOf)
    return clusters.within(region, width).map((cluster): Pin => {
      if (cluster.point) return pinOf(cluster.point)
      const { latitude, longitude, count } = cluster
      return {
        key: `${latitude}-${longitude}`,
        latitude,
        longitude,
        label: t('accessibility.placesHere', { count }),
        view: <CountBadge count={count} text={badgeText(count, 100)} style={style} />,
        onPress: () => {
          const next = clusters.regionOf(cluster, region, width)
          setTarget(next)
          // iPhones only report a new region if the customer has moved the map.
          setRegion(next)
        },
      }
    })
  }, [clusters, markers, region, width, style, pinOf])

  return (
    <NativeMap
      label={application('mapLabel')}
      style={[{ flex: 1 }, leafStyle(style.map)]}
      initialRegion={initialRegion}
      region={target}
      pins={pins}
      showsUserLocation={showsUserLocation}
      onRegionChange={shown => {
        setRegion(shown)
        setTarget(undefined)
      }}
    />
  )
})
