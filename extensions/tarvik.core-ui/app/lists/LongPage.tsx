import { KeyboardAwareScrollView } from '@app/kit'
import { type ComponentProps, createContext, useContext, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

const PageEnd = createContext(Number.POSITIVE_INFINITY)

/** How often the customer has come near the end of his page; without bounds where the page does not tell. */
const useTimesAtEnd = () => useContext(PageEnd)

/** How many rows of a list on a page to draw: some at first, and as many again whenever the customer comes near the end. */
export const useRowsOfPage = (total: number, atATime: number): number => Math.min(total, atATime * (useTimesAtEnd() + 1))

/** So many windows before its end a page begins to grow. */
const WINDOWS_AHEAD = 3

/** A page that scrolls as a whole, with lists on it that may be long. */
export function LongPage({ children, ...props }: ComponentProps<typeof KeyboardAwareScrollView>) {
  const [timesAtEnd, setTimesAtEnd] = useState(0)
  const countedHeight = useRef(0)
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height
    // Until the page has grown it is the same end.
    if (left > WINDOWS_AHEAD * layoutMeasurement.height || contentSize.height === countedHeight.current) return
    countedHeight.current = contentSize.height
    setTimesAtEnd(times => times + 1)
  }
  return (
    <PageEnd value={timesAtEnd}>
      <KeyboardAwareScrollView {...props} scrollEventThrottle={100} onScroll={onScroll}>
        {children}
      </KeyboardAwareScrollView>
    </PageEnd>
  )
}
