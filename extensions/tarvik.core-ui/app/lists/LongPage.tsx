import { KeyboardAwareScrollView } from '@app/kit'
import { type ComponentProps, createContext, useContext, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

const PageEnd = createContext(Number.POSITIVE_INFINITY)

/**
 * Returns how often the customer has scrolled near the end of the page. Lists render more rows each time. Outside a `LongPage`,
 * returns infinity: lists then render all rows.
 */
const useTimesAtEnd = () => useContext(PageEnd)

/**
 * Returns how many rows of a list to render: a few at first, and as many again whenever the customer scrolls near the end of the
 * page.
 */
export const useRowsOfPage = (total: number, atATime: number): number => Math.min(total, atATime * (useTimesAtEnd() + 1))

/** Distance from the page's end, in window heights, at which more rows are rendered. */
const WINDOWS_AHEAD = 3

/** A page that scrolls as a whole and may contain long lists. */
export function LongPage({ children, ...props }: ComponentProps<typeof KeyboardAwareScrollView>) {
  const [timesAtEnd, setTimesAtEnd] = useState(0)
  const countedHeight = useRef(0)
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const remaining = contentSize.height - contentOffset.y - layoutMeasurement.height
    // Reports the end of the page once, and again when new rows have made the page longer.
    if (remaining > WINDOWS_AHEAD * layoutMeasurement.height || contentSize.height === countedHeight.current) return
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
