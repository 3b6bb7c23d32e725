import type { Box, Device, ShadowNode } from '../types'
import { runsOf } from './layout'
import type { Screen } from './screen'
import type { Fonts } from './text'
import { everyNode, isModal, isScroll, isTakenOut, isText, propsOf, summaryOf, textOf } from './views'

const lay = (node: ShadowNode, fonts: Fonts) =>
  fonts.lay(
    runsOf(node, () => {}),
    node.box!.width + 0.5,
    node.props,
  )

const isPicture = (view: string) => /^(RCTImageView|ViewManagerAdapter_ExpoImage|RNSVGSvgView\w*)$/.test(view)
const isButton = ({ props }: ShadowNode) => props.accessibilityRole === 'button' || props.role === 'button'

/** Finds texts, icons and buttons that can't be seen or pressed: without a size, cut off, or outside the window. */
export function misplaced(screen: Screen, fonts: Fonts, usualFonts: Fonts, device: Device): string[] {
  const { root, modals } = screen.layers()
  const top = modals.at(-1)
  const faults: string[] = []
  for (const node of everyNode(top ? [top] : root)) {
    const isWanted = isText(node.family.view) ? textOf(node).trim() : isPicture(node.family.view) || isButton(node)
    const fault = isWanted && !isHidden(node) && faultOf(node)
    if (fault) faults.push(`${summaryOf(node)} ${fault}`)
  }
  return faults

  function faultOf(node: ShadowNode): string | undefined {
    const [width, height] = roomOf(node)
    if (width < 1 || height < 1) return 'has no size'
    if (isText(node.family.view)) {
      const { height: needed, isCut } = lay(node, fonts)
      if (height < needed - 1) return `shows only ${Math.round(height)} of ${Math.round(needed)} points of its height`
      if (isCut && !lay(node, usualFonts).isCut) return 'is cut off with larger letters'
    }
    const seen = visiblePart(node)
    if (seen && (seen.width < width / 2 || seen.height < height / 2)) return 'is mostly outside the visible area'
    if (isButton(node) && isInsideAnother(node)) return 'is inside another button: VoiceOver treats both as one'
    return undefined
  }

  /** Returns the size of an element without its padding. For pictures, only iOS respects the padding. */
  function roomOf({ family, box, props }: ShadowNode): [number, number] {
    const isPadded = isText(family.view) || (device.platform === 'ios' && family.view === 'RCTImageView')
    const padding = (...names: string[]) => {
      const given = names.map(name => props[name]).find(value => value !== undefined)
      return isPadded ? Number(given) || 0 : 0
    }
    const across =
      padding('paddingLeft', 'paddingHorizontal', 'padding') + padding('paddingRight', 'paddingHorizontal', 'padding')
    const down = padding('paddingTop', 'paddingVertical', 'padding') + padding('paddingBottom', 'paddingVertical', 'padding')
    return [box!.width - across, box!.height - down]
  }

  /** Returns the size of the element's visible part, or undefined inside a scroll view: customers can scroll to the rest. */
  function visiblePart(node: ShadowNode): Pick<Box, 'width' | 'height'> | undefined {
    let { pageX: left, pageY: top, width, height } = node.box!
    let [right, bottom] = [left + width, top + height]
    const cut = (x: number, y: number, w: number, h: number) => {
      left = Math.max(left, x)
      top = Math.max(top, y)
      right = Math.min(right, x + w)
      bottom = Math.min(bottom, y + h)
    }
    for (let around = node.parent; around; around = around.parent) {
      if (isScroll(around.family.view)) return undefined
      const { pageX, pageY } = around.box!
      if (propsOf(around).overflow === 'hidden') cut(pageX, pageY, around.box!.width, around.box!.height)
    }
    // Buttons under the system's lower bar can't be pressed.
    cut(0, 0, device.width, device.height - (isButton(node) ? device.insets.bottom : 0))
    return { width: Math.max(0, right - left), height: Math.max(0, bottom - top) }
  }
}

function isInsideAnother(node: ShadowNode): boolean {
  // Stops at a modal, because it is above all other elements.
  for (let around = node.parent; around && !isModal(around.family.view); around = around.parent) {
    if (around.props.accessible === true) return true
  }
  return false
}

/** Returns whether an element is hidden on purpose, or is on a screen behind the current one. */
export function isHidden(node: ShadowNode): boolean {
  for (let at: ShadowNode | undefined = node; at; at = at.parent) {
    const props = propsOf(at)
    if (!at.box || isTakenOut(props)) return true
    const { accessibilityElementsHidden, importantForAccessibility } = props
    if (accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants') return true
  }
  return false
}
