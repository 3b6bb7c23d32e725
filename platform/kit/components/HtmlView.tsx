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
import { headingModels, htmlTextProps, serverHtmlProps } from './serverHtml'

export type HtmlProps = Kit<ViewProps> & { body?: string; renderElement?: RenderElement }

const renderersProps = { a: { onPress: (_event: unknown, address: string) => void openUrl(address) } }

export const HtmlView = bindStyle('brivola.ui.Html')<HtmlProps>(({ body, renderElement, style, styleName, ...props }) => {
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const drawing = useMemo(() => ({ style, renderElement }), [style, renderElement])
  const styles = useMemo(() => htmlStyles(style), [style])
  const cleaned = useMemo(() => serverHtmlProps({ width, ...styles }), [width, styles])
  const elements = useMemo(() => ({ renderers: elementRenderers(), customHTMLElementModels: customElementModels() }), [])
  const source = useMemo(() => ({ html: body ?? '' }), [body])
  const textProps = useMemo(htmlTextProps, [])
  if (!body) return null
  return (
    <View {...forScreenReaders(props)} onLayout={(event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width)}>
      <HtmlDrawing.Provider value={drawing}>
        {/* If a text crashes the HTML library, the rest of the screen must still be shown. */}
        <ErrorBoundary key={body} fallback={null}>
          <RenderHTML
            source={source}
            contentWidth={width}
            defaultTextProps={textProps}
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

/** Draws an HTML element. Return undefined to keep the default look, or null to leave the element out. */
export type RenderElement = (element: HtmlElement, style: Style, renderElement: () => ReactNode) => ReactNode | undefined

export const HtmlDrawing = createContext<{ style: Style; renderElement?: RenderElement }>({ style: {} })

function ReplaceableElement(props: CustomRendererProps<any>) {
  const { style, renderElement } = useContext(HtmlDrawing)
  const { InternalRenderer, tnode } = props
  const element: HtmlElement = { tag: tnode.tagName ?? '', attributes: { ...tnode.attributes } }
  const elementStyle = style[element.tag] ?? {}
  const drawAsUsual = () => <InternalRenderer {...props} />

  const replacement = renderElement?.(element, elementStyle, drawAsUsual)
  if (replacement !== undefined) return replacement
  const Registered = htmlElements.get(element.tag)
  return Registered ? <Registered element={element} style={elementStyle} renderElement={drawAsUsual} /> : drawAsUsual()
}

/** Describes the extensions' own elements to the HTML library, which only knows standard HTML. */
function customElementModels() {
  const model = (tagName: string) =>
    HTMLElementModel.fromCustomModel({ tagName, contentModel: HTMLContentModel.block, isOpaque: true })
  return { ...headingModels, ...Object.fromEntries([...htmlElements.keys()].map(tag => [tag, model(tag)])) }
}

function elementRenderers(): CustomTagRendererRecord {
  return Object.fromEntries(
    [...Object.keys(defaultHTMLElementModels), ...htmlElements.keys()].map(tag => [tag, ReplaceableElement]),
  )
}

/** Converts styles to the HTML library's format. Each tag has either one text style, or a `text` and a `container` style. */
function htmlStyles(style: Style) {
  const baseStyle = leafStyle(style)
  const tagsStyles: Record<string, Style> = {}
  for (const [tag, value] of Object.entries(style)) {
    if (isRecord(value)) tagsStyles[tag] = { ...leafStyle(value.container ?? {}), ...leafStyle(value.text ?? value) }
  }
  return { baseStyle, tagsStyles, systemFonts: knownFonts([baseStyle, ...Object.values(tagsStyles)]) }
}

/**
 * Returns the fonts to register with the HTML library, which ignores all others. Splits lists such as "Lato, Arial", because the
 * library needs single names.
 */
export function knownFonts(styles: Style[]): string[] {
  const families = styles.flatMap(({ fontFamily }) => String(fontFamily ?? '').split(','))
  return [...new Set([...defaultSystemFonts, ...families.map(family => family.trim()).filter(Boolean)])]
}
