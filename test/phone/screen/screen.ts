import type { Yoga } from 'yoga-layout/load'
import type { Declared } from '../native/declared'
import { valueFault } from '../native/modules'
import type { Box, Device, Family, Props, Report, ShadowNode } from '../types'
import { Gestures } from './gestures'
import { layOut } from './layout'
import { Presentation } from './presentation'
import type { Fonts } from './text'
import { everyNode, familiesAround, isModal, isTakenOut, latest, propsOf, summaryOf, textOf } from './views'
import { WebPages } from './webPages'

const later = setTimeout

interface Parts {
  yoga: Yoga
  device: Device
  fonts: Fonts
  declared: Declared
  report: Report
}

const contentOf = ({ children }: ShadowNode): Box =>
  (children.find(child => child.family.view.includes('Content')) ?? children.at(-1))!.box!

/** Returns the position at which a scroll view shows the end of its content. */
export const endOf = (view: ShadowNode) => Math.max(0, contentOf(view).height - view.box!.height)

type Dispatch = (handle: unknown, type: string, payload: object) => void

/** React's priorities for events. "discrete" is for touches and typed texts, which React handles at once. */
const priorities = { discrete: 2, default: 32 }

/** The tree of native views that React Native's renderer creates, laid out as on a phone. */
export class Screen {
  private root: ShadowNode[] = []
  private isLaidOut = true
  private readonly families = new Map<number, Family>()
  private dispatch: Dispatch = () => {}
  private priority = priorities.default
  /** The open modals, in the order in which they were opened. */
  private openModals: Family[] = []
  private presentation?: Presentation
  /** Called when the first text appears, once in each run of the app's scripts. */
  onFirstText?: () => void
  focused?: Family
  /** Called when a field gets or loses the focus. Phones then open or close the on-screen keyboard. */
  onFocus?: (isFocused: boolean) => void
  /** The height of the on-screen keyboard, or 0 while it is closed. */
  keyboardHeight = 0
  /** The element that reacts to the current touch. React Native decides that when the touch begins. */
  responder?: Family
  readonly gestures = new Gestures(view => this.checkGesture(view))

  readonly webPages: WebPages

  constructor(private readonly parts: Parts) {
    this.webPages = new WebPages({ ...parts, send: (node, type, payload) => this.send(node, type, payload) })
  }

  clear() {
    this.root = []
    this.openModals = []
    this.focused = undefined
    this.keyboardHeight = 0
    this.presentation = new Presentation(this.parts.device, this.parts.report)
    this.families.clear()
  }

  /** Returns all elements with their positions. */
  elements(): ShadowNode[] {
    this.ensureLayout()
    return [...everyNode(this.root)]
  }

  /** Returns the app's content, and the visible modals above it. The last one is on top. */
  layers(): { root: ShadowNode[]; modals: ShadowNode[] } {
    this.ensureLayout()
    const modals = this.openModals.map(({ shown }) => shown!).filter(node => !isTakenOut(propsOf(node)))
    return { root: this.root, modals }
  }

  send(node: ShadowNode, type: string, payload: object, isUrgent = false) {
    this.priority = isUrgent ? priorities.discrete : priorities.default
    try {
      this.dispatch(node.family.handle, type, { target: node.family.tag, ...payload })
    } catch (error) {
      this.parts.report('crash', `${type}: ${(error as Error)?.stack ?? error}`)
    }
    this.priority = priorities.default
  }

  /** Changes an element as the native side does, without React: animated styles, scroll positions and typed texts. */
  change(tag: number, props: Props) {
    const family = this.families.get(tag)
    if (!family) return
    Object.assign(family.overlay, props)
    this.isLaidOut = false
  }

  scroll(node: ShadowNode, x: number, y: number) {
    node.family.scroll = { x, y }
    this.isLaidOut = false
    this.ensureLayout()
  }

  /** Scrolls to a position, but not further than `beyond` points after the end of the content. */
  scrollTo(view: ShadowNode, position: number, beyond = 0) {
    const { box } = view
    const content = contentOf(view)
    const y = Math.max(0, Math.min(position, endOf(view) + beyond))
    this.scroll(view, 0, y)
    const event = {
      contentOffset: { x: 0, y },
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width: box!.width, height: box!.height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    }
    for (const type of ['ScrollBeginDrag', 'Scroll', 'ScrollEndDrag', 'MomentumScrollEnd']) {
      this.send(latest(view), `top${type}`, event)
    }
  }

  focus(node: ShadowNode) {
    if (node.family === this.focused) return
    this.blur()
    this.focused = node.family
    later(() => {
      this.send(latest(node), 'topFocus', {}, true)
      this.onFocus?.(true)
    }, 0)
  }

  blur() {
    const before = this.focused
    if (!before) return
    this.focused = undefined
    later(() => {
      this.send(before.shown!, 'topBlur', { text: '' }, true)
      if (!this.focused) this.onFocus?.(false)
    }, 0)
  }

  /** Reports gestures outside a gesture root view, which don't work on Android. */
  private checkGesture(tag: number) {
    if (this.parts.device.platform !== 'android') return
    later(() => {
      const node = this.families.get(tag)?.shown
      const isInside = familiesAround(node).some(family => family.view === 'RNGestureHandlerRootView')
      if (node && !isInside) this.parts.report('gesture', `outside a GestureHandlerRootView: ${summaryOf(node)}`)
    }, 500)
  }

  private ensureLayout() {
    if (this.isLaidOut) return
    this.isLaidOut = true
    layOut(this.root, this.parts)
    const open = [...everyNode(this.root)]
      .filter(node => isModal(node.family.view) && propsOf(node).visible !== false)
      .map(({ family }) => family)
    const before = this.openModals.filter(modal => open.includes(modal))
    this.openModals = [...before, ...open.filter(modal => !before.includes(modal))]
    const hasIgnored = this.parts.device.platform === 'ios' && this.presentation?.update(this.openModals)
    if (hasIgnored) layOut(this.root, this.parts)
  }

  /** Lays out the app again after a change of the window's size. */
  resize() {
    this.isLaidOut = false
    this.sendEvents()
  }

  /** Sends the events that phones send after each rendering: for changed layouts, and for new native views. */
  private sendEvents() {
    const { width, height, insets } = this.parts.device
    for (const node of this.elements()) {
      const { family, props, box } = node
      if (!box) continue
      const layout = { x: box.x, y: box.y, width: box.width, height: box.height }
      const text = JSON.stringify(layout)
      const isNew = !family.lastLayout
      const hasChanged = text !== family.lastLayout
      family.lastLayout = text
      if (hasChanged && props.onLayout) this.send(node, 'topLayout', { layout })
      // On iOS, React Native only removes a closed modal after this event.
      if (/ModalHostView$/.test(family.view) && propsOf(node).visible === false) this.send(node, 'topDismiss', {})
      if (hasChanged && family.view === 'RNCSafeAreaProvider') {
        this.send(node, 'topInsetsChange', { insets: { left: 0, right: 0, ...insets }, frame: { x: 0, y: 0, width, height } })
      }
      if (!isNew) continue
      if (family.view === 'ModalHostView' && !isTakenOut(propsOf(node))) this.send(node, 'topShow', {})
      if (/ExpoCamera/.test(family.view)) this.send(node, 'topCameraReady', {})
      if (family.view === 'RNCWebView') this.webPages.open(node)
      if (family.view === 'RNCViewPager') this.send(node, 'topPageSelected', { position: props.initialPage ?? 0 })
      if (/^(RCTImageView|ViewManagerAdapter_ExpoImage)$/.test(family.view)) {
        this.send(node, 'topLoad', {
          source: { url: '', uri: '', width: 100, height: 100, mediaType: null },
          cacheType: 'none',
        })
        if (family.view === 'RCTImageView') this.send(node, 'topLoadEnd', {})
      }
    }
  }

  /** Reports props whose value has the wrong type. On a real phone, they could crash the app. */
  private check(view: string, props: Props | null) {
    const { declared, report } = this.parts
    // Skips Expo's views: their setters have the same names as React Native's, but accept other types.
    const checked = view.startsWith('ViewManagerAdapter_') ? {} : props
    for (const [name, value] of Object.entries(checked ?? {})) {
      const accepted = [...(declared.setters[name] ?? [])].map(type => kotlinTypes[type])
      if (value === null || value === undefined || !accepted.length || accepted.includes(undefined)) continue
      if (accepted.includes(typeof value)) continue
      report('prop', `${view}.${name}: ${JSON.stringify(value).slice(0, 80)} instead of ${[...declared.setters[name]]}`)
    }
    for (const { name, typeAnnotation } of declared.views[view]?.props ?? []) {
      const value = props?.[name]
      if (value === null || value === undefined || /Reserved|Enum|Mixed|Array|Object/.test(typeAnnotation.type)) continue
      const fault = valueFault(typeAnnotation, value)
      if (fault) report('prop', `${view}.${name} ${fault}`)
    }
  }

  /** Reports words that React Native adds on iPhones, because they are always English. */
  private checkWords(view: string, props: Props | null) {
    if (this.parts.device.platform !== 'ios' || !props) return
    const { accessibilityRole: role, keyboardType } = props
    if (role === 'checkbox' || role === 'radio') this.parts.report('prop', `screen readers say "${role}" in English: ${view}`)
    const hasButton = /^(numeric|(number|decimal|phone)-pad)$/.test(keyboardType) && props.returnKeyType
    if (hasButton && !props.inputAccessoryViewButtonLabel) {
      this.parts.report('prop', `the keyboard has an English button: ${view} ${props.testID}`)
    }
  }

  private copy({ family, props }: ShadowNode, changes: Props | null, children: ShadowNode[]): ShadowNode {
    if (changes) this.check(family.view, changes)
    return { family, props: changes ? merge(props, changes) : props, children }
  }

  /** The functions that React Native's renderer calls for every change. */
  readonly renderer = {
    createNode: (tag: number, view: string, _root: number, props: Props, handle: unknown): ShadowNode => {
      this.check(view, props)
      this.checkWords(view, props)
      const family: Family = { tag, view, handle, overlay: {} }
      this.families.set(tag, family)
      return { family, props: merge({}, props), children: [] }
    },
    cloneNode: (node: ShadowNode) => this.copy(node, null, node.children),
    cloneNodeWithNewChildren: (node: ShadowNode, children: ShadowNode[] = []) => this.copy(node, null, children),
    cloneNodeWithNewProps: (node: ShadowNode, props: Props) => this.copy(node, props, node.children),
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, first: any, second: any) =>
      Array.isArray(first) ? this.copy(node, second, first) : this.copy(node, first, second ?? []),
    createChildSet: (): ShadowNode[] => [],
    appendChild: (parent: ShadowNode, child: ShadowNode) => {
      parent.children.push(child)
      return parent
    },
    appendChildToSet: (set: ShadowNode[], child: ShadowNode) => void set.push(child),
    completeRoot: (_root: number, set: ShadowNode[]) => {
      this.root = set
      this.isLaidOut = false
      if (this.onFirstText && set.some(node => textOf(node).trim())) {
        this.onFirstText()
        this.onFirstText = undefined
      }
      this.ensureLayout()
      later(() => this.sendEvents(), 0)
    },
    registerEventHandler: (handler: Dispatch) => {
      this.dispatch = handler
    },
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setIsJSResponder: (node: ShadowNode, isResponder: boolean) => {
      this.responder = isResponder ? node.family : undefined
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => this.families.get(tag)?.shown,
    findNodeAtPoint: (_: unknown, _x: number, _y: number, done: (node: null) => void) => done(null),
    dispatchCommand: (reference: unknown, command: string, values: any[]) => {
      const node = toNode(reference)
      if (node?.family.view === 'RNCWebView') this.webPages.command(node, command, values)
      else if (command === 'focus' && node) this.focus(node)
      else if (command === 'blur' && node?.family === this.focused) this.blur()
      else if (command === 'scrollTo' && node) this.scroll(node, values[0], values[1])
      else if (/^setPage/.test(command) && node) {
        node.family.page = values[0]
        later(() => this.send(latest(node), 'topPageSelected', { position: values[0] }), 0)
      } else if (command === 'setTextAndSelection' && node && typeof values[1] === 'string') node.family.overlay.text = values[1]
    },
    unstable_DefaultEventPriority: priorities.default,
    unstable_DiscreteEventPriority: priorities.discrete,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => this.priority,
    ...this.measuring(),
  }

  /** React Native's newer functions for measuring elements and finding related ones. */
  readonly dom = {
    ...this.measuring(),
    linkRootNode: () => null,
    getParentNode: (reference: unknown) => toNode(reference)?.parent?.family.handle ?? null,
    getChildNodes: (reference: unknown) => toNode(reference)?.children.map(child => child.family.handle) ?? [],
    isConnected: (reference: unknown) => !!toNode(reference)?.box,
    getTextContent: (reference: unknown) => textOf(toNode(reference)!),
    getTagName: (reference: unknown) => `RN:${toNode(reference)?.family.view}`,
    getInnerSize: (reference: unknown) => [this.boxOf(reference)?.width ?? 0, this.boxOf(reference)?.height ?? 0],
    getScrollPosition: () => [0, 0],
    getScrollSize: () => [0, 0],
    getBorderWidth: () => [0, 0, 0, 0],
    getOffset: () => [null, 0, 0],
    hasPointerCapture: () => false,
    setPointerCapture() {},
    releasePointerCapture() {},
  }

  private boxOf(reference: unknown): Box | undefined {
    this.ensureLayout()
    return toNode(reference)?.box
  }

  private measuring() {
    return {
      measure: (reference: unknown, done: (...numbers: number[]) => void) => {
        const box = this.boxOf(reference)
        if (box) done(box.x, box.y, box.width, box.height, box.pageX, box.pageY)
      },
      measureInWindow: (reference: unknown, done: (...numbers: number[]) => void) => {
        const box = this.boxOf(reference)
        if (box) done(box.pageX, box.pageY, box.width, box.height)
      },
      measureLayout: (reference: unknown, relative: unknown, failed: () => void, done: (...numbers: number[]) => void) => {
        const [box, base] = [this.boxOf(reference), this.boxOf(relative)]
        if (box && base) done(box.pageX - base.pageX, box.pageY - base.pageY, box.width, box.height)
        else failed()
      },
      getBoundingClientRect: (reference: unknown) => {
        const box = this.boxOf(reference)
        return box ? [box.pageX, box.pageY, box.width, box.height] : [0, 0, 0, 0]
      },
      compareDocumentPosition: () => 0,
      setNativeProps: (reference: unknown, props: Props) => {
        const node = toNode(reference)
        if (node) this.change(node.family.tag, props)
      },
    }
  }
}

const kotlinTypes: Record<string, string | undefined> = {
  String: 'string',
  Boolean: 'boolean',
  boolean: 'boolean',
  Int: 'number',
  int: 'number',
  Integer: 'number',
  Float: 'number',
  float: 'number',
  Double: 'number',
  double: 'number',
  ReadableArray: 'object',
  ReadableMap: 'object',
}

const merge = (old: Props, changes: Props): Props =>
  Object.fromEntries(Object.entries({ ...old, ...changes }).filter(([, value]) => value !== null && value !== undefined))

/** Finds the node of an element. Accepts React's own object for the element, or the node itself. */
function toNode(reference: any): ShadowNode | undefined {
  const node = reference?.__internalInstanceHandle?.stateNode?.node ?? reference?.node ?? reference
  return node?.family ? latest(node) : undefined
}
