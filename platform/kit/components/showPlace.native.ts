import type { RefObject } from 'react'
import type { ScrollView, View } from 'react-native'

type Measured = Pick<View, 'measureInWindow'>
/** What its types do not tell of a scroll view. */
type Scrolled = ScrollView & Measured & { getInnerViewRef(): Measured | null }
const placeOf = (view: Measured) =>
  new Promise<{ top: number; bottom: number }>(done =>
    view.measureInWindow((_x, top, _width, height) => done({ top, bottom: top + height })),
  )

/** Brings the first of some places into sight, with what is `above` it. */
export async function showFirstPlace(places: Set<View>, above: number, scrollView: RefObject<ScrollView | null>): Promise<void> {
  // A form that appears with its marks has its scroll view only after them.
  await undefined
  const current = scrollView.current as Scrolled | null
  const content = current?.getInnerViewRef()
  if (!content) return
  const [frame, start, ...marked] = await Promise.all([current!, content, ...places].map(placeOf))
  const [first] = marked.sort((one, other) => one.top - other.top)
  if (!first || !frame || !start || (first.top - above >= frame.top && first.bottom <= frame.bottom)) return
  current!.scrollTo({ y: Math.max(0, first.top - above - start.top), animated: false })
}
