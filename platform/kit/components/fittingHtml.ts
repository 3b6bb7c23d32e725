import {
  type Document,
  type Element,
  isDomElement,
  isDomText,
  type Node,
  type NodeWithChildren,
  type Text,
} from '@native-html/render'
import { colourOver, contrast, legibleColour, readableOn } from '../style/look'
import type { Style } from '../style/merge'
import { themeColour } from '../style/variables'
import { fitPadding } from './htmlPadding'

// Most HTML texts are written for wide, white pages. This module adapts them to a phone's width and to dark themes.

/** The width and colours of the place where the text is shown. */
export interface HtmlPage {
  width: number
  baseStyle: Style
  tagsStyles: Record<string, Style>
}

const PIXELS = { cm: 96 / 2.54, mm: 96 / 25.4 }

/** Converts centimetres and millimetres to pixels, because `@native-html/render` calculates them wrongly. */
const inPixels = (style: string) =>
  style.replace(/([\d.]+)(cm|mm)\b/g, (_, size, unit: 'cm' | 'mm') => `${Math.round(Number(size) * PIXELS[unit])}px`)

/** Splits a style attribute into names and values. Ignores names without a value, which some editors write. */
function parseStyle(style = ''): Map<string, string> {
  const pairs = inPixels(style)
    .split(';')
    .map(piece => piece.match(/^\s*([\w-]+)\s*:\s*(\S.*)$/s))
  return new Map(pairs.flatMap(pair => (pair ? [[pair[1]!.toLowerCase(), pair[2]!.trim()]] : [])))
}

const writeStyle = (style: Map<string, string>) => [...style].map(([name, value]) => `${name}:${value};`).join('')

const positive = (value?: string) => {
  const number = Number(value)
  return Number.isFinite(number) && number > 0 ? number : undefined
}

/** Returns false for sizes such as "auto" and "50%", which the HTML library ignores. */
const isLength = (size?: string) => /^[\d.]+(?!.*%)/.test(size ?? '')

/** Shrinks an element that is wider than the page, and keeps its proportions. Doesn't change sizes such as "100%". */
function fitAttributes({ width, height }: Record<string, string>, pageWidth: number): Record<string, string> {
  const givenWidth = positive(width)
  if (!givenWidth) return {}
  const fitted = Math.min(givenWidth, pageWidth)
  const givenHeight = positive(height)
  return { width: String(fitted), ...(givenHeight && { height: String(Math.round((fitted * givenHeight) / givenWidth)) }) }
}

/** Turns fixed heights into minimum heights, because a text may need more lines on a narrow page. */
function fitStyle(style: Map<string, string>, isInRow: boolean) {
  for (const name of ['min-width', 'max-height', 'aspect-ratio', ...(isInRow ? [] : ['flex', 'flex-basis'])]) style.delete(name)
  if (style.has('width')) style.set('max-width', '100%')
  const height = style.get('height')
  style.delete('height')
  if (height) style.set('min-height', height)
}

/** CSS names for the list markers that HTML's `type` attribute abbreviates to a letter. */
const listMarks: Record<string, string> = { a: 'lower-alpha', A: 'upper-alpha', i: 'lower-roman', I: 'upper-roman' }

/** Converts formatting attributes of older HTML to styles. */
function withOldStyle({ name, attribs }: Element, style: Map<string, string>) {
  const isText = name !== 'table' && name !== 'img'
  if (attribs.align && isText && !style.has('text-align')) style.set('text-align', attribs.align.toLowerCase())
  // A cell that spans several columns is as wide as these columns.
  if (Number(attribs.colspan) > 1) style.set('flex', attribs.colspan!)
  const mark = name === 'ol' && Object.hasOwn(listMarks, attribs.type ?? '') && listMarks[attribs.type!]
  if (mark && !style.has('list-style-type')) style.set('list-style-type', mark)
}

/** Matches a text size of 0. The HTML library also reads a unit without a number as 0. */
const zeroSize = /(^|\s)([0.]+[a-z%]*|px|pt|r?em|%)(?=[\s/]|$)/i

interface Surroundings {
  background: string
  text: string
  /** True if the children are side by side. */
  isRow?: boolean
}

const isColour = (value?: string): value is string => contrast(value, value) !== undefined && value !== 'transparent'

/** Fits an element to the page's width and colours. Returns the colours that its children inherit. */
function fitElement(element: Element, around: Surroundings, page: HtmlPage, pageBackground: string): Surroundings {
  const { attribs, name } = element
  const style = parseStyle(attribs.style)
  withOldStyle(element, style)
  // On Android, a text with the size 0 closes the app. Newsletters use that size for low cells and hidden lines.
  for (const property of ['font-size', 'font']) {
    const size = style.get(property)?.replace(zeroSize, (_, before) => `${before}1px`)
    if (size) style.set(property, size)
  }
  const ownColour = style.get('color') ?? attribs.color
  const ownBackground = style.get('background-color') ?? style.get('background')
  const background = isColour(ownBackground) ? colourOver(around.background, ownBackground) : around.background
  const isChosen = isColour(ownColour)
  const colour = isChosen ? ownColour : (page.tagsStyles[name]?.color ?? around.text)
  const text = isChosen || background !== pageBackground ? legibleColour(background, colour, around.text, isChosen) : colour
  if (text !== colour || ownColour) style.set('color', text)
  if (name === 'img' && [style.get('width'), style.get('height')].some(isLength)) {
    // The attributes would distort the picture: the HTML library combines a style's width with the height from an attribute.
    delete attribs.width
    delete attribs.height
  }
  if (name !== 'img') {
    fitPadding(element, style)
    fitStyle(style, around.isRow ?? false)
  }
  const written = writeStyle(style)
  Object.assign(attribs, fitAttributes(attribs, page.width), (written || attribs.style) && { style: written })
  return { background, text, isRow: name === 'tr' || /^row/.test(style.get('flex-direction') ?? '') }
}

/** Above these limits, the HTML library crashes. */
const MAX_DEPTH = 100
const MAX_NODES = 6000

/** Returns all texts in an element as a flat list. Adds a space after each text, so that words don't run together. */
function textsIn(element: Element): Text[] {
  const texts: Text[] = []
  const open: Node[] = [element]
  while (open.length) {
    const node = open.pop()!
    if (isDomText(node)) texts.push(node)
    else if (isDomElement(node)) for (const child of [...node.children].reverse()) open.push(child)
  }
  for (const text of texts) Object.assign(text, { data: `${text.data} `, parent: element })
  return texts
}

/** Truncates text that is too long, and flattens elements that are nested too deeply. */
export function limitHtml(root: Document): void {
  const path: { children: Node[]; next: number }[] = [{ children: root.children, next: 0 }]
  let last: Text | undefined
  for (let left = MAX_NODES; path.length; ) {
    const at = path.at(-1)!
    const node = at.children[at.next]
    if (!node) {
      path.pop()
      continue
    }
    if (!left--) {
      for (const { children, next } of path) children.length = next
      if (last) last.data += ' …'
      return
    }
    at.next++
    if (isDomText(node)) last = node
    if (!isDomElement(node)) continue
    if (path.length === MAX_DEPTH) node.children = textsIn(node)
    path.push({ children: node.children, next: 0 })
  }
}

/** Some editors write every space as "&nbsp;". Lines would then break in the middle of words. */
function allowLineBreaks(text: Text) {
  const hasOnlyThese = !text.data.includes(' ') && (text.data.match(/\S\u00a0(?=\S)/g)?.length ?? 0) > 3
  if (hasOnlyThese) text.data = text.data.replaceAll('\u00a0', ' ')
}

/** Adapts a whole text to the page. Not recursive, because some texts are nested thousands of levels deep. */
export function fitHtml(root: Document, page: HtmlPage): void {
  const text = page.baseStyle.color ?? themeColour('text.color')
  // The real background is unknown: the text may be in a dialog or on a picture. Assumes one on which the text is readable: the
  // page's, black or white.
  const background = readableOn(text, themeColour('backgroundColor'), readableOn(text, '#000000', '#ffffff'))
  const open: [NodeWithChildren, Surroundings][] = [[root, { background, text }]]
  while (open.length) {
    const [node, around] = open.pop()!
    for (const child of node.children) {
      if (isDomText(child)) allowLineBreaks(child)
      if (isDomElement(child) && child.attribs) open.push([child, fitElement(child, around, page, background)])
    }
  }
}
