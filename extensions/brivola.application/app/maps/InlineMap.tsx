import type { Region } from '@app/device/map'
import { ErrorBoundary } from '@app/framework'
import { bindStyle, TouchableOpacity, View } from '@app/kit'
import type { ReactElement, ReactNode } from 'react'
import { MapView } from './MapView'
import type { MapProps } from './markers'

interface InlineMapProps extends MapProps {
  scrollEnabled?: boolean
  rotateEnabled?: boolean
  pitchEnabled?: boolean
  region?: Region
  children?: ReactElement
  styleName?: string
}

/** A small map inside a screen: it stays where it is unless told otherwise. */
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

interface MapLinkProps extends Omit<InlineMapProps, 'children'> {
  testID: string
  /** Where no text stands below the map. */
  label?: string
  onPress: () => void
  /** Stands below the map, and is pressed with it. */
  children?: ReactNode
}

/** A small map that leads to a large one. */
export const MapLink = ({ testID, label, onPress, children, ...map }: MapLinkProps) => (
  <TouchableOpacity testID={testID} accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    <View pointerEvents="none">
      {/* The large map says what is wrong with this one, too. */}
      <ErrorBoundary fallback={null}>
        <InlineMap styleName="medium-tall" {...map} />
      </ErrorBoundary>
    </View>
    {children}
  </TouchableOpacity>
)
