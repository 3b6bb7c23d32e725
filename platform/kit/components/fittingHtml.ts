import {
  type Document,
  type Element,
  isDomElement,
  isDomText,
  type Node,
  type NodeWithChildren,
  type Text,
} from '@native-html/render'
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

const pixels = (value = '') => value.match(/^\d+(?=(\.\d+)?(px)?$)/)?.[0]

/** Pictures are drawn by their attributes; their style counts more. */
function sizeByStyle(attribs: Record<string, string>, style: Map<string, string>) {
  const width = pixels(style.get('width'))
  const height = pixels(style.get('height'))
  if (width || height) Object.assign(attribs, { width: width ?? '', height: height ?? '' })
}

/** Texts need more lines here than where they were written: a box that keeps its height lets them run over what follows. */
function fitStyle(style: Map<string, string>, isInRow: boolean) {
  for (const name of ['min-width', 'max-height', 'aspect-ratio', ...(isInRow ? [] : ['flex', 'flex-basis'])]) style.delete(name)
  if (style.has('width')) style.set('max-width', '100%')
  const height = style.get('height')
  style.delete('height')
  if (height) style.set('min-height', height)
}

/** The marks of lists, by the letter that names them in HTML. */
const listMarks: Record<string, string> = { a: 'lower-alpha', A: 'upper-alpha', i: 'lower-roman', I: 'upper-roman' }

/** What older texts say by attributes. */
function withOldStyle({ name, attribs }: Element, style: Map<string, string>) {
  const isText = name !== 'table' && name !== 'img'
  if (attribs.align && isText && !style.has('text-align')) style.set('text-align', attribs.align.toLowerCase())
  const mark = name === 'ol' && Object.hasOwn(listMarks, attribs.type ?? '') && listMarks[attribs.type!]
  if (mark && !style.has('list-style-type')) style.set('list-style-type', mark)
}

interface Around {
  ground: string
  text: string
  /** What lies inside stands side by side. */
  isRow?: boolean
}

const isColour = (value?: string): value is string => contrast(value, value) !== undefined && value !== 'transparent'

/** Fits an element into the page, and tells what those inside it have around them. */
function fitElement(element: Element, around: Around, page: HtmlPage, pageGround: string): Around {
  const { attribs, name } = element
  const style = parseStyle(attribs.style)
  withOldStyle(element, style)
  const own = style.get('color') ?? attribs.color
  const box = style.get('background-color') ?? style.get('background')
  const ground = isColour(box) ? colourOver(around.ground, box) : around.ground
  const isChosen = isColour(own)
  const colour = isChosen ? own : (page.tagsStyles[name]?.color ?? around.text)
  const text = isChosen || ground !== pageGround ? legible(ground, colour, around.text, isChosen) : colour
  if (text !== colour || own) style.set('color', text)
  if (name === 'img') sizeByStyle(attribs, style)
  else fitStyle(style, around.isRow ?? false)
  const written = writeStyle(style)
  Object.assign(attribs, fitAttributes(attribs, page.width), (written || attribs.style) && { style: written })
  return { ground, text, isRow: name === 'tr' || /^row/.test(style.get('flex-direction') ?? '') }
}

/** Deeper or longer texts end the drawing, on phones sooner than here. */
const DEEPEST = 100
const MOST_NODES = 6000

/** All texts inside, without what they are nested in. Texts of two boxes stay two words. */
function textsIn(element: Element): Text[] {
  const texts: Text[] = []
  const open: Node[] = [element]
  while (open.length) {
    const node = open.pop()!
    if (isDomText(node)) texts.push(node)
    else if (isDomElement(node)) for (const child of node.children.toReversed()) open.push(child)
  }
  for (const text of texts) Object.assign(text, { data: `${text.data} `, parent: element })
  return texts
}

/** Of what is too much to be drawn, the reader gets the beginning; of what is nested too deep, the words. */
export function limitHtml(root: Document): void {
  const path: { children: Node[]; next: number }[] = [{ children: root.children, next: 0 }]
  let last: Text | undefined
  for (let left = MOST_NODES; path.length; ) {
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
    if (path.length === DEEPEST) node.children = textsIn(node)
    path.push({ children: node.children, next: 0 })
  }
}

/** Fits a whole text into the page. Not by recursion: some are nested thousands deep. */
export function fitHtml(root: Document, page: HtmlPage): void {
  const text = page.baseStyle.color ?? themeColour('text.color')
  // Dialogs and pictures have grounds of their own, which their texts are written for.
  const ground = readableOn(text, themeColour('backgroundColor'), readableOn(text, '#000000', '#ffffff'))
  const open: [NodeWithChildren, Around][] = [[root, { ground, text }]]
  while (open.length) {
    const [node, around] = open.pop()!
    for (const child of node.children) {
      if (isDomElement(child) && child.attribs) open.push([child, fitElement(child, around, page, ground)])
    }
  }
}
