/*
 * Turns the shadow tree into a parallel tree of Yoga nodes, lets Yoga calculate it, and copies the
 * results back as boxes with both local and window coordinates. Building goes down the tree first:
 * props become setter calls, and texts, inputs and switches get measure functions instead of
 * children. Placing can only run after the calculation, and also renews each node's `parent` and
 * its family's `shown`. Text is measured by flattening nested text elements into runs, each with
 * its inherited style.
 */
import type { Yoga, Node as YogaNode } from 'yoga-layout/load'
import type { Device, Props, Report, ShadowNode } from '../types'
import type { Fonts, Run } from './text'
import { isInput, isModal, isRawText, isSafeArea, isScroll, isText, propsOf, textOf } from './views'

interface Parts {
  yoga: Yoga
  device: Device
  fonts: Fonts
  report: Report
}

/** Calculates the position of every element, with the layout engine that phones use. */
export function layOut(root: ShadowNode[], { yoga, device, fonts, report }: Parts) {
  const { width, height, insets, scale, platform } = device
  const config = yoga.Config.create()
  config.setErrata(yoga.ERRATA_ALL)
  // Yoga rounds to whole pixels: at a scale of 3, positions and sizes are multiples of 1/3 point.
  config.setPointScaleFactor(scale)
  const top = yoga.Node.create(config)
  top.setWidth(width)
  top.setHeight(height)
  for (const [index, node] of root.entries()) top.insertChild(build(node), index)
  top.calculateLayout(width, height, yoga.DIRECTION_LTR)
  for (const node of root) place(node, 0, 0)
  // Yoga's nodes live outside the garbage collector's reach, so they must be freed by hand. By now
  // `place` has dropped every reference to them.
  top.freeRecursive()
  config.free()

  function place(node: ShadowNode, pageX: number, pageY: number, parent?: ShadowNode) {
    const { left: x, top: y, width: w, height: h } = node.yoga!.getComputedLayout()
    node.yoga = undefined
    // A modal starts at the window's corner, wherever its parent is.
    const [left, upper] = isModal(node.family.view) ? [0, 0] : [pageX + x, pageY + y]
    node.box = { x, y, width: w, height: h, pageX: left, pageY: upper }
    node.parent = parent
    // Clones of a node share its family, so this is how older clones lead to the one laid out
    // last.
    node.family.shown = node
    const scroll = node.family.scroll ?? { x: 0, y: 0 }
    // Scrolling moves the children, not the view itself: in a view at pageY 100 that is scrolled
    // by 30, a child with y 50 gets pageY 120. Children without a Yoga node, such as raw texts,
    // get no box.
    for (const child of node.children) if (child.yoga) place(child, left - scroll.x, upper - scroll.y, node)
  }

  function build(node: ShadowNode): YogaNode {
    const made = yoga.Node.create(config)
    node.yoga = made
    const props = propsOf(node)
    const { view } = node.family
    setStyle(yoga, made, props, report)
    if (isModal(view)) {
      made.setPositionType(yoga.POSITION_TYPE_ABSOLUTE)
      // Must come after `setStyle`, so that the window's size replaces the modal's own.
      made.setWidth(width)
      made.setHeight(height)
    }
    if (isScroll(view)) made.setOverflow(yoga.OVERFLOW_SCROLL)
    if (isSafeArea(view)) {
      const edges = props.edges ?? { top: 'additive', bottom: 'additive' }
      // The inset is added to the element's own padding: a padding of 16 and an inset of 40 give
      // 56. Values that aren't numbers count as 0.
      const own = (name: string) => Number(props[name] ?? props.padding) || 0
      if (edges.top !== 'off') made.setPadding(yoga.EDGE_TOP, own('paddingTop') + insets.top)
      if (edges.bottom !== 'off') made.setPadding(yoga.EDGE_BOTTOM, own('paddingBottom') + insets.bottom)
    }
    // Yoga doesn't allow children in a node with a measure function, so the branches with one
    // never build any.
    if (isText(view)) made.setMeasureFunc((limit, mode) => measureText(node, props, limit, mode))
    else if (isInput(view)) made.setMeasureFunc((limit, mode) => measureInput(props, limit, mode))
    else if (view.endsWith('Switch')) {
      made.setMeasureFunc(() => (platform === 'ios' ? { width: 63, height: 28 } : { width: 52, height: 32 }))
    } else {
      const bare = node.children.find(child => isRawText(child) && textOf(child).trim())
      if (bare) report('bare text', `"${textOf(bare)}" is directly inside a ${view}: phones don't show it`)
      // Raw texts are filtered out before counting, because Yoga needs indexes without holes.
      for (const [index, child] of node.children.filter(one => !isRawText(one)).entries()) made.insertChild(build(child), index)
    }
    return made
  }

  function measureText(node: ShadowNode, props: Props, given: number, mode: number) {
    const limit = mode === yoga.MEASURE_MODE_UNDEFINED ? Number.POSITIVE_INFINITY : given
    const text = fonts.lay(runsOf(node, report), limit, props)
    // Rounds up to a whole pixel, so that the box isn't narrower than its text: at a scale of 2,
    // 50.2 becomes 50.5. The limit still wins.
    const used = Math.min(Math.ceil(text.width * scale) / scale, limit)
    return { width: mode === yoga.MEASURE_MODE_EXACTLY ? given : used, height: text.height }
  }

  function measureInput(props: Props, given: number, mode: number) {
    // `numberOfLines` only counts for multiline fields. Without it, they are one line high.
    const lines = props.multiline ? Number(props.numberOfLines) || 1 : 1
    return { width: mode === yoga.MEASURE_MODE_UNDEFINED ? 100 : given, height: fonts.lineHeightOf(props) * lines }
  }
}

/** Returns the pieces of a text element, each with the style that it inherits. */
export function runsOf(node: ShadowNode, report: Report, outer: Props = {}): Run[] {
  // The inner style is spread last, so a nested text keeps what it inherits unless it sets the
  // same prop itself.
  const style = { ...outer, ...propsOf(node) }
  return node.children.flatMap(child => {
    if (isRawText(child)) return [{ text: inCase(textOf(child), style.textTransform), style }]
    if (child.family.view === 'RCTVirtualText') return runsOf(child, report, style)
    report('view in text', `${child.family.view} in "${textOf(node).slice(0, 40)}"`)
    return []
  })
}

function inCase(text: string, wanted?: string): string {
  if (wanted === 'uppercase') return text.toUpperCase()
  if (wanted === 'lowercase') return text.toLowerCase()
  // Matches letters of any alphabet that don't follow another letter: "école" becomes "École".
  return wanted === 'capitalize' ? text.replace(/(?<!\p{L})\p{L}/gu, letter => letter.toUpperCase()) : text
}

/**
 * Maps the middle or end of a prop's name to Yoga's edge: `Top` stands for `marginTop`,
 * `paddingTop` and `borderTopWidth`, with `EDGE_TOP`.
 */
const edges = {
  '': 'ALL',
  Top: 'TOP',
  Bottom: 'BOTTOM',
  Left: 'LEFT',
  Right: 'RIGHT',
  Start: 'START',
  End: 'END',
  Horizontal: 'HORIZONTAL',
  Vertical: 'VERTICAL',
}
const places = {
  inset: 'ALL',
  top: 'TOP',
  bottom: 'BOTTOM',
  left: 'LEFT',
  right: 'RIGHT',
  start: 'START',
  end: 'END',
  insetInline: 'HORIZONTAL',
  insetBlock: 'VERTICAL',
}
const sizes = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis']
const gaps = { gap: 'ALL', rowGap: 'ROW', columnGap: 'COLUMN' }
/**
 * Maps Yoga's setters to the prefix of their constants. The three props for alignment share one
 * group.
 */
const choices = {
  FlexDirection: 'FLEX_DIRECTION',
  FlexWrap: 'WRAP',
  JustifyContent: 'JUSTIFY',
  AlignItems: 'ALIGN',
  AlignSelf: 'ALIGN',
  AlignContent: 'ALIGN',
  PositionType: 'POSITION_TYPE',
  Display: 'DISPLAY',
  Overflow: 'OVERFLOW',
}

const lowerFirst = (name: string) => name[0].toLowerCase() + name.slice(1)

function setStyle(yoga: Yoga, target: YogaNode, props: Props, report: Report) {
  const constants = yoga as unknown as Record<string, number>
  const call = (method: string, ...values: unknown[]) => (target as any)[`set${method}`](...values)
  const unknown = (name: string, value: unknown) => report('style', `${name}: phones don't support ${value}`)

  function set(method: string, name: string, ...before: number[]) {
    const value = props[name]
    // Objects and null are skipped without a report.
    if (value === undefined || typeof value === 'object') return
    // Percentages and "auto" reach Yoga as strings. Other strings must be plain numbers: "12"
    // becomes 12, but "12px" is reported.
    const length = typeof value === 'number' || /%$|^auto$/.test(value) ? value : Number(value)
    if (Number.isNaN(length)) unknown(name, value)
    else call(method, ...before, length)
  }
  function choose(method: string, name: string, group: string) {
    const value = props[name]
    if (value === undefined) return
    // "space-between" becomes `JUSTIFY_SPACE_BETWEEN`. "nowrap" has no hyphen to replace, so it
    // needs its own case to reach `WRAP_NO_WRAP`.
    const constant = value === 'nowrap' ? 'NO_WRAP' : String(value).replace(/-/g, '_').toUpperCase()
    if (`${group}_${constant}` in constants) call(method, constants[`${group}_${constant}`])
    else unknown(name, value)
  }

  for (const method of sizes) set(method, lowerFirst(method))
  for (const [name, edge] of Object.entries(edges)) {
    set('Margin', `margin${name}`, constants[`EDGE_${edge}`])
    set('Padding', `padding${name}`, constants[`EDGE_${edge}`])
    set('Border', `border${name}Width`, constants[`EDGE_${edge}`])
  }
  for (const [name, edge] of Object.entries(places)) set('Position', name, constants[`EDGE_${edge}`])
  for (const [name, gutter] of Object.entries(gaps)) set('Gap', name, constants[`GUTTER_${gutter}`])
  for (const [method, group] of Object.entries(choices)) {
    choose(method, method === 'PositionType' ? 'position' : lowerFirst(method), group)
  }
  if (props.aspectRatio !== undefined) {
    // Accepts "16/9" as well as a single number, which is divided by 1.
    const [across, down = 1] = String(props.aspectRatio).split('/').map(Number)
    target.setAspectRatio(across / down)
  }
}
