import { openUrl } from '@app/device/links'
import { ErrorBoundary } from '@app/framework/screens/ErrorBoundary'
import {
  type CustomRendererProps,
  type CustomTagRendererRecord,
  defaultHTMLElementModels,
  defaultSystemFonts,
  HTMLContentModel,
  HTMLElementModel,
  RenderHTML,
} from '@native-html/render'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { type LayoutChangeEvent, useWindowDimensions, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { isRecord, type Style } from '../style/merge'
import { htmlElements } from './Html'
import { forScreenReaders, type Kit } from './kitProps'
import { headingModels, serverHtmlProps } from './serverHtml'
import { textDefaults } from './Text'

export type HtmlProps = Kit<ViewProps> & { body?: string; renderElement?: RenderElement }

const renderersProps = { a: { onPress: (_event: unknown, address: string) => void openUrl(address) } }

/** Draws a text that a server sent as HTML. */
export const HtmlView = bindStyle('brivola.ui.Html')<HtmlProps>(({ body, renderElement, style, styleName, ...props }) => {
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const drawing = useMemo(() => ({ style, renderElement }), [style, renderElement])
  const styles = useMemo(() => htmlStyles(style), [style])
  const cleaned = useMemo(() => serverHtmlProps({ width, ...styles }), [width, styles])
  const elements = useMemo(() => ({ renderers: elementRenderers(), customHTMLElementModels: ownElementModels() }), [])
  const source = useMemo(() => ({ html: body ?? '' }), [body])
  if (!body) return null
  return (
    <View {...forScreenReaders(props)} onLayout={(event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width)}>
      <HtmlDrawing.Provider value={drawing}>
        {/* A text nested too deep for the library must not take the screen along. */}
        <ErrorBoundary key={body} fallback={null}>
          <RenderHTML
            source={source}
            contentWidth={width}
            defaultTextProps={textDefaults()}
            enableExperimentalGhostLinesPrevention
            renderersProps={renderersProps}
            {...cleaned}
            {...styles}
            {...elements}
          />
        </ErrorBoundary>
      </HtmlDrawing.Provider>
    </View>
  )
})

export interface HtmlElement {
  tag: string
  attributes: Record<string, string>
}

/** Nothing returned: the element is drawn as usual. `null`: it is left out. */
export type RenderElement = (element: HtmlElement, style: Style, renderElement: () => ReactNode) => ReactNode | undefined

export const HtmlDrawing = createContext<{ style: Style; renderElement?: RenderElement }>({ style: {} })

function Element(props: CustomRendererProps<any>) {
  const { style, renderElement } = useContext(HtmlDrawing)
  const { InternalRenderer, tnode } = props
  const element: HtmlElement = { tag: tnode.tagName ?? '', attributes: { ...tnode.attributes } }
  const elementStyle = style[element.tag] ?? {}
  const drawAsUsual = () => <InternalRenderer {...props} />

  const own = renderElement?.(element, elementStyle, drawAsUsual)
  if (own !== undefined) return own
  const Registered = htmlElements.get(element.tag)
  return Registered ? <Registered element={element} style={elementStyle} renderElement={drawAsUsual} /> : drawAsUsual()
}

/** With the elements that extensions registered, which HTML itself does not know. */
function ownElementModels() {
  const model = (tagName: string) =>
    HTMLElementModel.fromCustomModel({ tagName, contentModel: HTMLContentModel.block, isOpaque: true })
  return { ...headingModels, ...Object.fromEntries([...htmlElements.keys()].map(tag => [tag, model(tag)])) }
}

/** Every element passes here, so that a screen can draw any of them itself. */
function elementRenderers(): CustomTagRendererRecord {
  return Object.fromEntries([...Object.keys(defaultHTMLElementModels), ...htmlElements.keys()].map(tag => [tag, Element]))
}

/** The style entry in the renderer's own terms. A tag has a text style, or one for its text and one for its box. */
function htmlStyles(style: Style) {
  const baseStyle = leafStyle(style)
  const tagsStyles: Record<string, Style> = {}
  for (const [tag, own] of Object.entries(style)) {
    if (isRecord(own)) tagsStyles[tag] = { ...leafStyle(own.container ?? {}), ...leafStyle(own.text ?? own) }
  }
  return { baseStyle, tagsStyles, systemFonts: knownFonts([baseStyle, ...Object.values(tagsStyles)]) }
}

/** The renderer draws only fonts that it is told of. In the browser a style names several, which it looks up one by one. */
export function knownFonts(styles: Style[]): string[] {
  const families = styles.flatMap(({ fontFamily }) => String(fontFamily ?? '').split(','))
  return [...new Set([...defaultSystemFonts, ...families.map(family => family.trim()).filter(Boolean)])]
}
