import type { ScrollView, View } from 'react-native'

type Measured = Pick<View, 'measureInWindow'>
const placeOf = (view: Measured) =>
  new Promise<{ top: number; bottom: number }>(done =>
    view.measureInWindow((_x, top, _width, height) => done({ top, bottom: top + height })),
  )

/** Brings the first of some places into sight, with what is `above` it. `start` is where the scrolled content begins. */
export async function showFirstPlace(places: Set<View>, above: number, scrollView: ScrollView, start: View): Promise<void> {
  const [frame, content, ...marked] = await Promise.all([scrollView as unknown as Measured, start, ...places].map(placeOf))
  const [first] = marked.sort((one, other) => one.top - other.top)
  if (!first || !frame || !content || (first.top - above >= frame.top && first.bottom <= frame.bottom)) return
  scrollView.scrollTo({ y: Math.max(0, first.top - above - content.top), animated: false })
}
