import type { Device, Family, Props, Report, ShadowNode } from '../types'
import type { Screen } from './screen'
import {
  everyNode,
  familiesAround,
  isInput,
  isLeftOut,
  isModal,
  isScroll,
  isTakenOut,
  isText,
  latest,
  propsOf,
  shownOf,
  summaryOf,
  systemBar,
  textOf,
} from './views'

const later = setTimeout
const pause = (ms: number) => new Promise(resolve => later(resolve, ms))

const middleOf = ({ box }: ShadowNode) => ({ x: box!.pageX + box!.width / 2, y: box!.pageY + box!.height / 2 })

/** Returns how far an animation has moved an element. */
function shiftOf({ transform }: Props) {
  const shifts: Props[] = Array.isArray(transform) ? transform : []
  const sum = (name: string) => shifts.reduce((total, one) => total + (typeof one[name] === 'number' ? one[name] : 0), 0)
  return { x: sum('translateX'), y: sum('translateY') }
}

/**
 * Finds elements, presses them and types, as a customer would. Elements that are covered or outside the window can't be pressed.
 */
export class Finger {
  constructor(
    private readonly screen: Screen,
    private readonly device: Device,
    private readonly report: Report,
  ) {}

  /** Finds a visible element by its testID, label or text. If several match, returns the last or innermost one. */
  find(wanted: string | RegExp): ShadowNode | undefined {
    const matches = (value = '') => (wanted instanceof RegExp ? wanted.test(value) : value === wanted)
    return this.screen
      .elements()
      .filter(
        node =>
          matches(node.props.testID) ||
          matches(node.props.accessibilityLabel) ||
          (isText(node.family.view) && matches(textOf(node))),
      )
      .filter(node => this.isSeen(node))
      .at(-1)
  }

  isSeen(node: ShadowNode): boolean {
    for (let at: ShadowNode | undefined = node; at; at = at.parent) {
      if (isTakenOut(propsOf(at))) return false
    }
    return !!node.box?.width
  }

  /** Returns the element that would receive a touch at this point of the window on a real phone. */
  at({ x, y }: { x: number; y: number }): ShadowNode | undefined {
    if (y >= this.device.height - systemBar(this.device)) return undefined
    const { root, modals } = this.screen.layers()
    const top = modals.at(-1)
    // iPhones give no touches to elements that are almost invisible, Android does.
    const minOpacity = this.device.platform === 'ios' ? 0.01 : 0
    return top ? (touched(x, y, top.children, minOpacity) ?? top) : touched(x, y, root, minOpacity)
  }

  /** Returns whether nothing covers the middle of the element. */
  isOnTop(node: ShadowNode): boolean {
    return belongTogether(node, this.at(middleOf(node)))
  }

  /** Returns the texts that the customer currently sees. */
  texts(): string[] {
    return this.screen
      .elements()
      .filter(node => isText(node.family.view) && this.isSeen(node) && this.isOnTop(node))
      .map(textOf)
  }

  async press(wanted: string | RegExp): Promise<void> {
    this.expectNoDialog()
    const found = this.find(wanted)
    if (!found) throw new Error(`There is nothing to press: ${wanted}`)
    this.reveal(found)
    await this.avoidKeyboard(found)
    const hit = await this.reach(found)
    this.touch(hit, 'topTouchStart', true)
    const isLost = this.isTakenByScrollView(hit)
    await pause(80)
    this.touch(latest(hit), 'topTouchEnd', false)
    await pause(20)
    if (!isLost) return
    this.report('keyboard', `the first tap on ${summaryOf(latest(hit))} only closes the keyboard`)
    await pause(50)
    await this.press(wanted)
  }

  expectNoDialog() {
    const dialog = this.device.dialogs.at(-1)
    if (dialog) throw new Error(`a dialog covers the app: ${dialog.title} / ${dialog.message}`)
  }

  /** Scrolls until the on-screen keyboard doesn't cover the element. If that is impossible, closes the keyboard. */
  private async avoidKeyboard(found: ShadowNode) {
    const { keyboardHeight } = this.screen
    const covered = () => middleOf(latest(found)).y + 20 - (this.device.height - keyboardHeight)
    if (!keyboardHeight || covered() <= 0) return
    const around = familiesAround(found).find(({ view }) => isScroll(view))?.shown
    const beyond = around && propsOf(around).automaticallyAdjustKeyboardInsets ? keyboardHeight : 0
    if (around) this.screen.scrollTo(around, (around.family.scroll?.y ?? 0) + covered(), beyond)
    if (covered() <= 0) return
    this.screen.blur()
    await pause(50)
    this.reveal(latest(found))
  }

  /** Returns the visible buttons that don't react to a tap, because a scroll view would only close the keyboard. */
  deafButtons(): ShadowNode[] {
    const isAboveKeyboard = (node: ShadowNode) => middleOf(node).y < this.device.height - this.screen.keyboardHeight
    const buttons = this.screen.elements().filter(node => isButton(node) && this.isSeen(node) && isAboveKeyboard(node))
    return buttons.filter(button => {
      const hit = this.at(middleOf(button))
      if (!hit || !belongTogether(button, hit)) return false
      this.touch(hit, 'topTouchStart', true)
      const isLost = this.isTakenByScrollView(hit)
      this.touch(hit, 'topTouchCancel', false)
      return isLost
    })
  }

  /** Returns whether a scroll view has taken the touch from the button inside. It does so to close the keyboard. */
  private isTakenByScrollView(hit: ShadowNode): boolean {
    const { responder, keyboardHeight } = this.screen
    if (!keyboardHeight || !responder || !isScroll(responder.view)) return false
    const around = familiesAround(hit)
    const inner = around.slice(0, around.indexOf(responder))
    return inner.some(({ shown }) => isButton(shown!))
  }

  /** Waits until a touch reaches the element, because a closing screen may still cover it. */
  private async reach(found: ShadowNode): Promise<ShadowNode> {
    for (let tries = 100; ; tries--) {
      await pause(20)
      const node = latest(found)
      const hit = this.at(middleOf(node))
      if (hit && belongTogether(node, hit)) return hit
      // The layout may have changed since the element was scrolled into view, for example because a picture has loaded.
      if (tries === 50) this.reveal(node)
      if (!tries) throw new Error(`${summaryOf(node)} is ${hit ? `covered by ${summaryOf(hit)}` : 'outside the window'}`)
    }
  }

  async type(wanted: string, text: string) {
    this.expectNoDialog()
    const node = this.find(wanted)
    const input = node && [...everyNode([node])].find(one => isInput(one.family.view))
    if (!input) throw new Error(`There is no field: ${wanted}`)
    if (this.screen.focused !== input.family) await this.press(wanted)
    if (this.screen.focused !== input.family) throw new Error(`a tap on ${summaryOf(latest(input))} doesn't open the keyboard`)
    const { family } = input
    family.changes = (family.changes ?? 0) + 1
    family.overlay.text = text
    this.screen.send(latest(input), 'topChange', { text, eventCount: family.changes }, true)
    await pause(20)
  }

  /** Scrolls until the element is inside the window. */
  reveal(node: ShadowNode) {
    let view = node.parent
    while (view && !isScroll(view.family.view)) view = view.parent
    if (!view) return
    const { pageY, height } = view.box!
    const under =
      node.box!.pageY + node.box!.height - (Math.min(pageY + height, this.device.height - systemBar(this.device)) - 40)
    if (under <= 0 && node.box!.pageY >= pageY) return
    this.screen.scrollTo(view, (view.family.scroll?.y ?? 0) + (under > 0 ? under : node.box!.pageY - pageY))
  }

  private touch(node: ShadowNode, type: string, isDown: boolean) {
    const { x, y } = middleOf(node)
    const { width, height } = node.box!
    const page = { pageX: x, pageY: y, screenX: x, screenY: y, locationX: width / 2, locationY: height / 2 }
    const point = { ...page, identifier: 0, target: node.family.tag, timestamp: Date.now(), force: 1 }
    const down = isDown ? [point] : []
    this.screen.send(node, type, { ...point, changedTouches: [point], touches: down, targetTouches: down }, true)
  }
}

/** Returns whether an element reacts to touches. Fields and scroll views don't count. */
const isButton = ({ family, props }: ShadowNode) =>
  Boolean(props.onResponderGrant) && !props.accessibilityState?.disabled && !isScroll(family.view) && !isInput(family.view)

function belongTogether(node: ShadowNode, hit?: ShadowNode): boolean {
  const has = (families: Family[], one?: Family) => !!one && families.includes(one)
  return has(familiesAround(hit), node.family) || has(familiesAround(node), hit?.family)
}

const onlyHolds = /^(RNSScreenContainer|RNSScreenNavigationContainer)$/

function touched(x: number, y: number, nodes: ShadowNode[], minOpacity: number, origin = { x: 0, y: 0 }): ShadowNode | undefined {
  const byHeight = [...nodes].sort((a, b) => (propsOf(a).zIndex ?? 0) - (propsOf(b).zIndex ?? 0)).reverse()
  for (const node of byHeight) {
    const props = propsOf(node)
    const { box, family } = node
    if (!box || isModal(family.view)) continue
    if (isLeftOut(props) || props.opacity < minOpacity || props.pointerEvents === 'none') continue
    const shift = shiftOf(props)
    const left = origin.x + box.x + shift.x
    const top = origin.y + box.y + shift.y
    const isInside = x >= left && x < left + box.width && y >= top && y < top + box.height
    if (!isInside && (props.overflow === 'hidden' || isScroll(family.view))) continue
    if (props.pointerEvents !== 'box-only' && !isText(family.view)) {
      const scroll = family.scroll ?? { x: 0, y: 0 }
      const inner = touched(x, y, shownOf(node), minOpacity, { x: left - scroll.x, y: top - scroll.y })
      if (inner) return inner
    }
    if (isInside && props.pointerEvents !== 'box-none' && !onlyHolds.test(family.view)) return node
  }
  return undefined
}
