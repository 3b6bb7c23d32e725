import { openUrl } from '@app/device/links'
import { RenderHTML } from '@native-html/render'
import { useMemo, useState } from 'react'
import { type LayoutChangeEvent, useWindowDimensions, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { forScreenReaders } from './forScreenReaders'
import { hostileHtmlProps } from './hostileHtml'
import { elementRenderers, HtmlDrawing, ownElementModels, type RenderElement } from './htmlRenderers'
import { htmlStyles } from './htmlStyles'
import type { Kit } from './kitProps'
import { textDefaults } from './textDefaults'

export type HtmlProps = Kit<ViewProps> & { body?: string; renderElement?: RenderElement }

const renderersProps = { a: { onPress: (_event: unknown, address: string) => void openUrl(address) } }

/** Draws a text that a server sent as HTML. */
export const HtmlView = bindStyle('brivola.ui.Html')(({ body, renderElement, style, styleName, ...props }: HtmlProps) => {
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const drawing = useMemo(() => ({ style, renderElement }), [style, renderElement])
  const styles = useMemo(() => htmlStyles(style), [style])
  const elements = useMemo(() => ({ renderers: elementRenderers(), customHTMLElementModels: ownElementModels() }), [])
  const source = useMemo(() => ({ html: body ?? '' }), [body])
  if (!body) return null
  return (
    <View {...forScreenReaders(props)} onLayout={(event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width)}>
      <HtmlDrawing.Provider value={drawing}>
        <RenderHTML
          source={source}
          contentWidth={width}
          defaultTextProps={textDefaults()}
          enableExperimentalGhostLinesPrevention
          renderersProps={renderersProps}
          {...hostileHtmlProps}
          {...styles}
          {...elements}
        />
      </HtmlDrawing.Provider>
    </View>
  )
})
