import { ErrorBoundary } from '@app/framework'
import { leafStyle, type Style } from '@app/kit'
import type { CSSPropertyNameList, Element } from '@native-html/render'
import { type FunctionComponent, useMemo } from 'react'
import { HtmlContext, type HtmlDrawingProps, htmlRenderers } from './htmlRenderers'

/** The caller passes the library in. If it were imported here, it would be part of the app's first download. */
type HtmlLibrary = typeof import('@app/kit/htmlLibrary')

/** Styles that are ignored in HTML texts, so that all texts match the app. */
const fontStyles: CSSPropertyNameList = ['fontFamily', 'letterSpacing']

const lineBreak = 'white-space:pre;font-size:5px'

/** Reduces the height of a line break, because authors use two of them as a gap between paragraphs. */
function shortenBreak(element: Element, lineFeed: InstanceType<HtmlLibrary['Text']>): void {
  // If `removeLineFeed` has emptied the line before this break, a space keeps the line as high as others.
  const line = element.prev as typeof lineFeed | null
  if (line?.data === '') line.data = ' '
  element.name = 'span'
  element.attribs = { style: lineBreak }
  element.children = [lineFeed]
  lineFeed.parent = element as typeof lineFeed.parent
}

/** Removes the line feed that some editors write after `<br>`. It would indent the next line by a space. */
function removeLineFeed(text: InstanceType<HtmlLibrary['Text']>): void {
  if ((text.prev as Element | null)?.attribs?.style === lineBreak) text.data = text.data.replace(/^[ \t\r\n]+/, '')
}

function htmlProps({ serverHtmlProps, Text }: HtmlLibrary, page: Parameters<HtmlLibrary['serverHtmlProps']>[0]) {
  const { domVisitors, ignoredStyles, ...others } = serverHtmlProps(page)
  const onElement = (element: Element) => {
    domVisitors.onElement(element)
    if (element.name === 'br') shortenBreak(element, new Text('\n'))
  }
  return {
    ...others,
    ignoredStyles: [...ignoredStyles, ...fontStyles],
    domVisitors: { ...domVisitors, onElement, onText: removeLineFeed },
  }
}

/** Creates the component that draws HTML texts with the given library. */
export function createHtmlDrawing(library: HtmlLibrary): FunctionComponent<HtmlDrawingProps> {
  const { RenderHTML, HTMLElementModel, HTMLContentModel } = library
  const attachment = { tagName: 'attachment', contentModel: HTMLContentModel.block, isOpaque: true } as const
  const customHTMLElementModels = { ...library.headingModels, attachment: HTMLElementModel.fromCustomModel(attachment) }

  return function HtmlDrawing(props) {
    const { html, contentWidth, baseStyle, entry, customTagStyles, allowUnderlinedLinks, openLink } = props
    const source = useMemo(() => ({ html: html ?? '' }), [html])
    const base = useMemo(() => leafStyle(baseStyle), [baseStyle])
    const textProps = useMemo(() => ({ ...library.htmlTextProps(), selectable: true }), [])
    const tagsStyles = useMemo(
      () => tagStyles({ entry, customTagStyles }, allowUnderlinedLinks),
      [entry, customTagStyles, allowUnderlinedLinks],
    )
    const cleaned = useMemo(
      () => htmlProps(library, { width: contentWidth, baseStyle: base, tagsStyles }),
      [contentWidth, base, tagsStyles],
    )
    const systemFonts = useMemo(() => library.knownFonts([base, ...Object.values(tagsStyles)]), [base, tagsStyles])
    const renderersProps = useMemo(() => {
      // Opens `href` instead of `_address`, in which the library has turned "shop.example" into a path.
      const onPress = (_event: unknown, _address: string, { href }: Record<string, string>) => openLink(href)
      return { ...listMarkers({ entry, customTagStyles }), a: { onPress } }
    }, [entry, customTagStyles, openLink])

    return (
      // If the library fails to draw a text, the rest of the screen stays visible.
      <ErrorBoundary key={html} fallback={null}>
        <HtmlContext value={props}>
          <RenderHTML
            {...cleaned}
            {...{ source, contentWidth, tagsStyles, systemFonts, renderersProps, customHTMLElementModels }}
            baseStyle={base}
            emSize={entry.baseFontStyle?.fontSize}
            defaultTextProps={textProps}
            enableExperimentalGhostLinesPrevention
            renderers={htmlRenderers}
          />
        </HtmlContext>
      </ErrorBoundary>
    )
  }
}

type Look = Pick<HtmlDrawingProps, 'entry' | 'customTagStyles'>

/** Returns the theme's styles by tag, overridden by the caller's. */
export function tagStyles({ entry, customTagStyles }: Look, allowUnderlinedLinks: boolean): Style {
  const styles: Style = {}
  for (const [tag, style] of Object.entries<Style>(entry.tags ?? {})) {
    styles[tag] = leafStyle({ ...style, ...customTagStyles[tag] })
  }
  // Without a colour, the library draws a blue line, which dark themes hardly show.
  if (allowUnderlinedLinks && styles.a)
    styles.a = { textDecorationColor: styles.a.color, ...styles.a, textDecorationLine: 'underline' }
  return styles
}

/** Returns the styles for the dots and numbers of lists. */
function listMarkers({ entry, customTagStyles }: Look) {
  const { fontSize, color, backgroundColor, fontFamily, fontStyle, fontWeight } = entry.baseFontStyle ?? {}
  const dot = fontSize / 2.8
  const number = { backgroundColor, fontFamily, fontSize, fontStyle, fontWeight, marginRight: 10 }
  return {
    ul: { markerTextStyle: { marginRight: 10, width: dot, paddingTop: dot, color: customTagStyles.ul?.color ?? color } },
    ol: { markerTextStyle: { ...number, color: customTagStyles.ol?.color ?? color } },
  }
}
