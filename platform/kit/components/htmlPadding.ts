import { defaultHTMLElementModels, Element, HTMLContentModel, isDomElement, isDomText, type Node } from '@native-html/render'

const sides = ['top', 'right', 'bottom', 'left'] as const

/** Reads `padding: 14px 28px` and `padding-top: 14px` alike. */
function paddingsOf(style: Map<string, string>) {
  const [top = '0', right = top, bottom = top, left = right] = style.get('padding')?.split(/\s+/) ?? []
  const ofSide = { top, right, bottom, left }
  for (const side of sides) ofSide[side] = style.get(`padding-${side}`) ?? ofSide[side]
  return ofSide
}

const isBlank = (node: Node) => isDomText(node) && !node.data.trim()
const isInline = (node: Node | null): node is Element =>
  isDomElement(node) &&
  (node.name === 'a' || defaultHTMLElementModels[node.name as 'span']?.contentModel === HTMLContentModel.textual)
const isPartOfLine = (element: Element) =>
  isInline(element) && (isInline(element.parent) || element.parent?.children.some(node => node !== element && !isBlank(node)))

/** Mail programs often put a button's padding on a text inside the link. */
const isInLink = (element: Element): boolean =>
  element.name === 'a' || (isInline(element) && isInline(element.parent) && isInLink(element.parent))

/**
 * Within a line, browsers draw the padding above and below a text over the neighbouring lines, and phones don't draw it at all. So a
 * link that looks like a button gets a line of its own, and other parts of a line keep only their padding to the left and right.
 */
export function fitPadding(element: Element, style: Map<string, string>) {
  const { top, right, bottom, left } = paddingsOf(style)
  if (![top, bottom].some(padding => Number.parseFloat(padding) > 0)) return
  if (/block|flex/.test(style.get('display') ?? '') && isInLink(element)) {
    // The library draws an element as a block once there is a block inside.
    element.children.push(new Element('div', {}))
    if (!style.has('margin')) style.set('margin-bottom', style.get('margin-bottom') ?? '8px')
    if (!style.has('text-align')) style.set('text-align', 'center')
  } else if (isPartOfLine(element)) {
    for (const side of sides) style.delete(`padding-${side}`)
    style.set('padding', `0 ${right} 0 ${left}`)
  }
}
