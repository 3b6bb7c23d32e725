import { type Document, type Element, isDomElement, type NodeWithChildren } from '@native-html/render'
import { colourOver, contrast, legible, readableOn } from '../style/look'
import type { Style } from '../style/merge'
import { themeColour } from '../style/variables'

// Texts are written for wide white pages. Here they are drawn on a narrow one, which is dark in the evening.

/** Where a text is drawn: how wide, and in which colours. */
export interface HtmlPage {
  width: number
  baseStyle: Style
  tagsStyles: Record<string, Style>
}

/** Pairs of name and value. Editors leave empty declarations. */
function parseStyle(style = ''): Map<string, string> {
  const pairs = style.split(';').map(piece => piece.match(/^\s*([\w-]+)\s*:\s*(\S.*)$/s))
  return new Map(pairs.flatMap(pair => (pair ? [[pair[1]!.toLowerCase(), pair[2]!.trim()]] : [])))
}

const writeStyle = (style: Map<string, string>) => [...style].map(([name, value]) => `${name}:${value};`).join('')

const positive = (value?: string) => {
  const number = Number(value)
  return Number.isFinite(number) && number > 0 ? number : undefined
}

/** Shrinks what is wider than the text, in its proportions. Sizes that are no numbers ("100%") stay as they are. */
function fitAttributes({ width, height }: Record<string, string>, pageWidth: number): Record<string, string> {
  const given = positive(width)
  if (!given) return {}
  const fitted = Math.min(given, pageWidth)
  const ownHeight = positive(height)
  return { width: String(fitted), ...(ownHeight && { height: String(Math.round((fitted * ownHeight) / given)) }) }
}

/** What is too wide becomes narrower, and with that higher. */
function fitStyle(style: Map<string, string>) {
  style.delete('min-width')
  if (!style.has('width')) return
  style.set('max-width', '100%')
  const height = style.get('height')
  style.delete('height')
  if (height) style.set('min-height', height)
}

interface Colours {
  ground: string
  text: string
}

const isColour = (value?: string): value is string => contrast(value, value) !== undefined && value !== 'transparent'

/** Fits an element into the page, and gives the colours inside it. */
function fitElement(element: Element, around: Colours, page: HtmlPage, pageGround: string): Colours {
  const { attribs, name } = element
  const style = parseStyle(attribs.style)
  const own = style.get('color') ?? attribs.color
  const box = style.get('background-color') ?? style.get('background')
  const ground = isColour(box) ? colourOver(around.ground, box) : around.ground
  const isChosen = isColour(own)
  const colour = isChosen ? own : (page.tagsStyles[name]?.color ?? around.text)
  const text = isChosen || ground !== pageGround ? legible(ground, colour, around.text, isChosen) : colour
  if (text !== colour || own) style.set('color', text)
  if (name !== 'img') fitStyle(style)
  const written = writeStyle(style)
  Object.assign(attribs, fitAttributes(attribs, page.width), (written || attribs.style) && { style: written })
  return { ground, text }
}

/** Fits a whole text into the page. Not by recursion: some are nested thousands deep. */
export function fitHtml(root: Document, page: HtmlPage): void {
  const text = page.baseStyle.color ?? themeColour('text.color')
  // Dialogs and pictures have grounds of their own, which their texts are written for.
  const ground = readableOn(text, themeColour('backgroundColor'), readableOn(text, '#000000', '#ffffff'))
  const open: [NodeWithChildren, Colours][] = [[root, { ground, text }]]
  while (open.length) {
    const [node, around] = open.pop()!
    for (const child of node.children) {
      if (isDomElement(child) && child.attribs) open.push([child, fitElement(child, around, page, ground)])
    }
  }
}
