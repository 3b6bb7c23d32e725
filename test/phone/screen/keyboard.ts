import type { Emit } from '../native/engine'
import type { Device, Report, ShadowNode } from '../types'
import type { Finger } from './finger'
import { isHidden } from './misplaced'
import { endOf, type Screen } from './screen'
import { everyNode, isInput, isScroll, latest, propsOf, summaryOf } from './views'

const later = setTimeout
const pause = (ms: number) => new Promise(resolve => later(resolve, ms))

const heights = { ios: 336, android: 310 }
/** Height of a field, in points, that must stay visible above the keyboard. For a large field, its first lines are enough. */
const NEEDED = 40

interface Parts {
  screen: Screen
  finger: Finger
  device: Device
  emit: Emit
  report: Report
}

/**
 * The on-screen keyboard. It covers the lower part of the window while a field has the focus. Scroll views then move the field
 * into view, as on real phones.
 */
export class Keyboard {
  private readonly tried = new Set<string>()

  constructor(private readonly parts: Parts) {
    const { screen, device } = parts
    screen.onFocus = isFocused => this.tell(isFocused ? heights[device.platform] : 0)
  }

  /** Opens the keyboard for each visible field that hasn't been tried yet. */
  async tryFields() {
    const { root, modals } = this.parts.screen.layers()
    const fields = [...everyNode(modals.length ? [modals.at(-1)!] : root)].filter(({ family }) => isInput(family.view))
    for (const field of fields.filter(one => !isHidden(one))) {
      const { testID, accessibilityLabel, placeholder } = field.props
      const name = testID ?? accessibilityLabel ?? placeholder
      if (this.tried.has(name)) continue
      this.parts.report('field', name)
      await this.tryOut(field)
      this.tried.add(name)
    }
  }

  /** Opens and closes the keyboard for a field. Reports if it covers the field, or leaves an empty space behind. */
  private async tryOut(field: ShadowNode) {
    const { device, finger, report } = this.parts
    const top = device.height - heights[device.platform]
    const places = scrollersAround(field).map(view => ({
      view,
      y: view.family.scroll?.y ?? 0,
      height: view.box!.height,
    }))
    finger.reveal(field)
    this.parts.screen.focus(field)
    await pause(300)
    if (device.platform === 'ios') this.revealOnIos(field, top)
    else this.revealOnAndroid(field)
    const { pageY, height } = latest(field).box!
    if (pageY < 0 || pageY + Math.min(height, NEEDED) > top) report('keyboard', `covers ${summaryOf(latest(field))}`)
    await pause(50)
    for (const button of finger.deafButtons()) report('keyboard', `makes the first tap do nothing: ${summaryOf(button)}`)
    this.parts.screen.blur()
    const isSmaller = ({ view, height }: (typeof places)[number]) => latest(view).box!.height < height
    await pause(50)
    for (let left = 20; left && places.some(isSmaller); left--) await pause(50)
    for (const place of places) {
      const view = latest(place.view)
      if (isSmaller(place)) report('keyboard', `leaves an empty space below ${summaryOf(view)}`)
      this.parts.screen.scrollTo(view, place.y)
    }
  }

  private revealOnIos(field: ShadowNode, top: number) {
    const frames = scrollersAround(latest(field)).filter(view => propsOf(view).automaticallyAdjustKeyboardInsets)
    const inner = frames.map(view => ({ view, inset: view.box!.pageY + view.box!.height - top }))[0]
    if (inner && inner.inset > 0) this.reveal(field, inner.view, top, inner.inset)
  }

  /** On Android, the window shrinks, and scroll views then keep the focused field visible. */
  private revealOnAndroid(field: ShadowNode) {
    const [view] = scrollersAround(latest(field))
    if (view) this.reveal(field, view, view.box!.pageY + view.box!.height)
  }

  private reveal(field: ShadowNode, view: ShadowNode, bottom: number, inset = 0) {
    const { pageY, height } = latest(field).box!
    const under = pageY + height - bottom
    if (under > 0) this.parts.screen.scrollTo(latest(view), (view.family.scroll?.y ?? 0) + under, inset)
  }

  private tell(height: number) {
    const { device, emit, screen } = this.parts
    screen.keyboardHeight = height
    const what = height ? 'Show' : 'Hide'
    const isWatched = screen.elements().some(node => node.family.view === 'KeyboardControllerView')
    const isAndroid = device.platform === 'android'
    // Android may hide the keyboard without announcing it first, for example when a dialog opens.
    for (const when of isAndroid && !height ? ['Did'] : ['Will', 'Did']) {
      const endCoordinates = { screenX: 0, screenY: device.height - height, width: device.width, height }
      if (!isAndroid || when === 'Did') emit(`keyboard${when}${what}`, { endCoordinates, duration: 250, easing: 'keyboard' })
      if (isAndroid && isWatched) emit(`KeyboardController::keyboard${when}${what}`, { height, duration: 250 })
    }
    if (!height) this.scrollBack()
  }

  /** While the keyboard was open, pages could be scrolled beyond their end. */
  private scrollBack() {
    const { screen } = this.parts
    for (const view of screen.elements()) {
      const y = view.family.scroll?.y
      if (y && isScroll(view.family.view) && y > endOf(view)) screen.scroll(view, 0, endOf(view))
    }
  }
}

function scrollersAround(node: ShadowNode): ShadowNode[] {
  const views: ShadowNode[] = []
  for (let at = node.parent; at; at = at.parent) if (isScroll(at.family.view)) views.push(at)
  return views
}
