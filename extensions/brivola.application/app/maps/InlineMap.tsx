import type { Region } from '@app/device/map'
import { ErrorBoundary } from '@app/framework'
import { bindStyle, TouchableOpacity, View } from '@app/kit'
import type { ReactElement, ReactNode } from 'react'
import { MapView } from './MapView'
import type { MapProps, Marker } from './markers'

interface InlineMapProps extends MapProps {
  scrollEnabled?: boolean
  rotateEnabled?: boolean
  pitchEnabled?: boolean
  region?: Region
  children?: ReactElement
  styleName?: string
}

/** A small map inside a screen. Customers can't move it unless a prop allows it. */
export const InlineMap = bindStyle('brivola.ui.InlineMap')<InlineMapProps>(given => {
  const { style, children, scrollEnabled = false, rotateEnabled = false, pitchEnabled = false, styleName: _, ...props } = given
  return (
    <View style={style}>
      <MapView {...props} scroll={scrollEnabled} rotate={rotateEnabled} pitch={pitchEnabled} />
      <View styleName="fill-parent" pointerEvents="box-none">
        {children}
      </View>
    </View>
  )
})

interface MapLinkProps {
  testID: string
  /** The button's name for screen readers. Needed if there is no text below the map. */
  label?: string
  /** The place. If its position is unknown, only `children` appear. */
  marker?: Marker & Partial<Region>
  onPress: () => void
  /** Drawn below the map as part of the same button. */
  children?: ReactNode
}

/** A small map that opens a large one when pressed. */
export function MapLink({ testID, label, marker, onPress, children }: MapLinkProps) {
  if (!marker) return <>{children}</>
  const { latitude, longitude, icon } = marker
  const pin = { latitude, longitude, icon }
  return (
    <TouchableOpacity testID={testID} accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <View pointerEvents="none">
        {/* If maps don't work, the small map is left out. The large one shows an error message. */}
        <ErrorBoundary fallback={null}>
          <InlineMap
            // A map reads its region only once, but the place can move while its page is open.
            key={`${latitude},${longitude}`}
            styleName="medium-tall"
            initialRegion={marker}
            markers={[pin]}
            selectedMarker={pin}
          />
        </ErrorBoundary>
      </View>
      {children}
    </TouchableOpacity>
  )
}
