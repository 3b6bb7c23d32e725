import type { Props, ShadowNode } from '../types'
import { colourOf } from './drawing'
import { propsOf } from './views'

const tags: Record<string, string> = {
  Path: 'path',
  Circle: 'circle',
  Rect: 'rect',
  Line: 'line',
  Ellipse: 'ellipse',
  Defs: 'defs',
}
const plain =
  /^(d|x|y|x1|y1|x2|y2|cx|cy|r|rx|ry|width|height|strokeWidth|opacity|fillOpacity|strokeOpacity|strokeLinecap|strokeLinejoin)$/
const ends: Record<string, string[]> = {
  strokeLinecap: ['butt', 'round', 'square'],
  strokeLinejoin: ['miter', 'round', 'bevel'],
}

/** Draws a vector picture as SVG. React Native's elements have the same names as in SVG, and almost the same attributes. */
export function vectorOf(node: ShadowNode): string {
  const { minX = 0, minY = 0, vbWidth, vbHeight, align, color } = propsOf(node)
  const { width, height } = node.box!
  const view = `${minX} ${minY} ${vbWidth || width} ${vbHeight || height}`
  const inside = node.children.map(element).join('')
  // Barcodes are stretched to their width.
  const fit = align === 'none' ? ' preserveAspectRatio="none"' : ''
  return `<svg width="${width}" height="${height}" viewBox="${view}"${fit} style="color:${colourOf(color) ?? '#000'}">${inside}</svg>`
}

function element(node: ShadowNode): string {
  const props = propsOf(node)
  const tag = tags[node.family.view.replace('RNSVG', '')] ?? 'g'
  return `<${tag} ${attributesOf(props).join(' ')}>${node.children.map(element).join('')}</${tag}>`
}

function attributesOf(props: Props): string[] {
  const attribute = (name: string, value: unknown) => `${name.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`)}="${value}"`
  const list = Object.entries(props)
    .filter(([name, value]) => plain.test(name) && typeof value !== 'object')
    .map(([name, value]) => attribute(name, ends[name]?.[value] ?? value))
  // Only the colours in `propList` were set on this element. The others are inherited, whatever `props` contains.
  for (const name of ['fill', 'stroke']) if (props.propList?.includes(name)) list.push(attribute(name, paint(props[name])))
  if (Array.isArray(props.matrix)) list.push(attribute('transform', `matrix(${props.matrix})`))
  return list
}

/** Returns a fill or stroke for SVG. Type 1 refers to a pattern, type 2 to the colour of the surrounding picture. */
function paint(value: any): string {
  if (value === undefined || value === null) return 'none'
  if (value.type === 2) return 'currentColor'
  if (value.type === 1) return `url(#${value.brushRef})`
  return colourOf(value.payload ?? value) ?? 'none'
}
