import { bindStyle, View } from '@app/kit'
import type { ReactElement } from 'react'
import { MapView } from './MapView'
import type { MapProps } from './markers'

interface InlineMapProps extends MapProps {
  scrollEnabled?: boolean
  rotateEnabled?: boolean
  pitchEnabled?: boolean
  region?: any
  children?: ReactElement
  styleName?: string
}

/** A small map inside a screen: it stays where it is unless told otherwise. */
export const InlineMap = bindStyle('brivola.ui.InlineMap')((given: InlineMapProps) => {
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
