import type { RefObject } from 'react'
import type { ScrollView, View } from 'react-native'

type Measured = Pick<View, 'measureInWindow'>
/** Members of a scroll view that are missing in its types. */
type Scrolled = ScrollView & Measured & { getInnerViewRef(): Measured | null }
const edgesOf = (view: Measured) =>
  new Promise<{ top: number; bottom: number }>(done =>
    view.measureInWindow((_x, top, _width, height) => done({ top, bottom: top + height })),
  )

/** Scrolls to the topmost error message in a form, and leaves `above` px of space over it. */
export async function scrollToFirstError(
  messages: Set<View>,
  above: number,
  scrollView: RefObject<ScrollView | null>,
): Promise<void> {
  // Waits, because the scroll view's ref isn't set yet if the form has just appeared together with its messages.
  await undefined
  const current = scrollView.current as Scrolled | null
  const content = current?.getInnerViewRef()
  if (!content) return
  const [frame, start, ...edges] = await Promise.all([current!, content, ...messages].map(edgesOf))
  const [first] = edges.sort((one, other) => one.top - other.top)
  if (!first || !frame || !start || (first.top - above >= frame.top && first.bottom <= frame.bottom)) return
  current!.scrollTo({ y: Math.max(0, first.top - above - start.top), animated: false })
}
