import type { Box, Device, ShadowNode } from '../types'
import { runsOf } from './layout'
import { endOf, type Screen } from './screen'
import type { Fonts } from './text'
import { everyNode, isInput, isModal, isScroll, isTakenOut, isText, propsOf, summaryOf, systemBar, textOf } from './views'

const lay = (node: ShadowNode, fonts: Fonts) =>
  fonts.lay(
    runsOf(node, () => {}),
    node.box!.width + 0.5,
    node.props,
  )

const isPicture = (view: string) => /^(RCTImageView|ViewManagerAdapter_ExpoImage|RNSVGSvgView\w*)$/.test(view)
const isButton = ({ props }: ShadowNode) => props.accessibilityRole === 'button' || props.role === 'button'
const pressable = /^(button|checkbox|combobox|imagebutton|link|menuitem|radio|switch|tab|togglebutton)$/
const isPressable = ({ family, props }: ShadowNode) =>
  pressable.test(props.role ?? props.accessibilityRole) || isInput(family.view) || family.view.endsWith('Switch')

/** Finds texts, icons and buttons that can't be seen or pressed: without a size, cut off, or outside the window. */
export function misplaced(screen: Screen, fonts: Fonts, usualFonts: Fonts, device: Device): string[] {
  const { root, modals } = screen.layers()
  const top = modals.at(-1)
  const faults: string[] = []
  for (const node of everyNode(top ? [top] : root)) {
    const isWanted = isText(node.family.view) ? textOf(node).trim() : isPicture(node.family.view) || isPressable(node)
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
    if (seen.width < width / 2 || seen.height < height / 2) return 'is mostly outside the visible area'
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

  /** Returns the size of the part of an element that customers can see, and press if it is a button. */
  function visiblePart(node: ShadowNode): Pick<Box, 'width' | 'height'> {
    let { pageX: left, pageY: top, width, height } = node.box!
    let [right, bottom] = [left + width, top + height]
    const cut = (x: number, y: number, w: number, h: number) => {
      left = Math.max(left, x)
      top = Math.max(top, y)
      right = Math.min(right, x + w)
      bottom = Math.min(bottom, y + h)
    }
    for (const around of viewsAround(node)) {
      if (isScroll(around.family.view)) return { width, height: heightAfterScrolling(node) }
      const { pageX, pageY } = around.box!
      if (propsOf(around).overflow === 'hidden') cut(pageX, pageY, around.box!.width, around.box!.height)
    }
    // Buttons under the system's lower bar can't be pressed. Texts and buttons at the upper edge would be mixed up with the clock.
    const clock = isPicture(node.family.view) ? 0 : device.insets.top
    cut(0, clock, device.width, device.height - clock - (isPressable(node) ? device.insets.bottom : 0))
    return { width: Math.max(0, right - left), height: Math.max(0, bottom - top) }
  }

  /** Returns the visible height after scrolling as far as possible. Only the end of a page can remain covered. */
  function heightAfterScrolling(node: ShadowNode): number {
    let { pageY: top, height } = node.box!
    for (const around of viewsAround(node)) {
      if (!isScroll(around.family.view)) continue
      const { box, family } = around
      top -= endOf(around) - (family.scroll?.y ?? 0)
      height = Math.min(height, box!.pageY + box!.height - top)
    }
    return Math.min(height, device.height - (isPressable(node) ? systemBar(device) : 0) - top)
  }
}

/** Returns the ancestors of an element. Stops at a modal, because it is above all other elements. */
function viewsAround({ parent }: ShadowNode): ShadowNode[] {
  return parent && !isModal(parent.family.view) ? [parent, ...viewsAround(parent)] : []
}

const isInsideAnother = (node: ShadowNode) => viewsAround(node).some(({ props }) => props.accessible === true)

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
