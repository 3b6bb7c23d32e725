import type { Device, Family, Props, ShadowNode } from '../types'

export const isText = (view: string) => view === 'RCTText'
export const isRawText = ({ family }: ShadowNode) => family.view === 'RCTRawText'
export const isInput = (view: string) => view.includes('TextInput') && !view.includes('Accessory')
export const isScroll = (view: string) => /^(RCTScrollView|AndroidHorizontalScrollView)$/.test(view)
export const isSafeArea = (view: string) => /^(RNC|RCT)?SafeAreaView$/.test(view)
/** Modals are shown above the whole app, wherever they are in the tree of views. */
export const isModal = (view: string) => /^(ModalHostView|RCTModalHostView|RNSFullWindowOverlay)$/.test(view)

/** Returns whether the phone leaves an element out. That includes screens behind the current screen of a navigator. */
export const isLeftOut = ({ display, activityState }: Props) => display === 'none' || activityState === 0

/** Returns whether an element is invisible. */
export const isTakenOut = (props: Props) => isLeftOut(props) || props.opacity === 0

/** Returns the properties that React has set, including later changes made by the native side. */
export const propsOf = (node: ShadowNode): Props => ({ ...node.props, ...node.family.overlay })
export const latest = (node: ShadowNode): ShadowNode => node.family.shown ?? node

/** Returns an element's visible children. In a pager, that is only the current page. */
export function shownOf({ family, props, children }: ShadowNode): ShadowNode[] {
  if (family.view !== 'RNCViewPager') return children
  return [children[family.page ?? props.initialPage ?? 0]].filter(Boolean)
}

export function* everyNode(nodes: ShadowNode[]): Generator<ShadowNode> {
  for (const node of nodes) {
    yield node
    yield* everyNode(shownOf(node))
  }
}

/** Returns the element and all its ancestors, innermost first. */
export function familiesAround(node?: ShadowNode): Family[] {
  return node ? [node.family, ...familiesAround(node.parent)] : []
}

export const textOf = (node: ShadowNode): string =>
  isRawText(node) ? String(propsOf(node).text ?? '') : node.children.map(textOf).join('')

/** Describes an element in one line of a report. */
export function summaryOf(node: ShadowNode): string {
  const { testID, accessibilityLabel } = node.props
  const { pageX = 0, pageY = 0, width = 0, height = 0 } = node.box ?? {}
  const place = [pageX, pageY, width, height].map(Math.round)
  return `${node.family.view} "${testID ?? accessibilityLabel ?? textOf(node).slice(0, 40)}" at ${place[0]}, ${place[1]}, ${place[2]} × ${place[3]}`
}

/** Returns the height of Android's buttons or gesture bar at the lower edge, where the app gets no touches. */
export const systemBar = ({ platform, insets }: Device) => (platform === 'android' ? insets.bottom : 0)
