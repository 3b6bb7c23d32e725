import { defaultHTMLElementModels, Element, HTMLContentModel, isDomElement, isDomText, type Node } from '@native-html/render'

const sides = ['top', 'right', 'bottom', 'left'] as const

/** Returns the padding of each side, whether it is written as `padding: 14px 28px` or as `padding-top: 14px`. */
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

const isInLink = (element: Element): boolean =>
  element.name === 'a' || (isInline(element) && isInline(element.parent) && isInLink(element.parent))

/**
 * Padding above and below doesn't work inside a line of text. So a link that looks like a button gets its own line. Other
 * elements only keep the padding on their left and right.
 */
export function fitPadding(element: Element, style: Map<string, string>) {
  const { top, right, bottom, left } = paddingsOf(style)
  if (![top, bottom].some(padding => Number.parseFloat(padding) > 0)) return
  if (/block|flex/.test(style.get('display') ?? '') && isInLink(element)) {
    // An empty block inside the link makes the HTML library draw the link as a block.
    element.children.push(new Element('div', {}))
    if (!style.has('margin')) style.set('margin-bottom', style.get('margin-bottom') ?? '8px')
    if (!style.has('text-align')) style.set('text-align', 'center')
  } else if (isPartOfLine(element)) {
    for (const side of sides) style.delete(`padding-${side}`)
    style.set('padding', `0 ${right} 0 ${left}`)
  }
}
