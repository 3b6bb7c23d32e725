import {
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import { AccessibilityInfo, Platform, type ScrollView, View } from 'react-native'
import { showFirstPlace } from './showPlace'

/** Space to leave above an error message when scrolling to it, so that the field above it is visible too. */
const FIELD_HEIGHT = 110

/** Adds an error message, and scrolls to the form's topmost one. Returns a function that removes the message again. */
type Show = (place: View) => () => void
const ShowContext = createContext<Show | undefined>(undefined)

interface MarkedPlaceProps {
  /** The error to show. Pass a new object to scroll to the message again, even if its text is the same. */
  mark: { message: string }
  /** Name of the field. Screen readers say it before the message. */
  name?: string
  children: ReactNode
}

const withoutRing: object = { outlineStyle: 'none' }

/** Wraps an error message in a form. If the form's topmost message isn't visible, the form scrolls to it. */
export function MarkedPlace({ mark, name, children }: MarkedPlaceProps) {
  const place = useRef<View>(null)
  const show = useContext(ShowContext)
  const read = useEffectEvent(({ message }: MarkedPlaceProps['mark']) => {
    // Browsers read out alerts when they appear. On phones, the app must announce them.
    if (Platform.OS === 'web') return
    AccessibilityInfo.announceForAccessibilityWithOptions([name, message].filter(Boolean).join(': '), { queue: true })
  })
  useLayoutEffect(() => {
    read(mark)
    return show?.(place.current!)
  }, [show, mark])
  return (
    <View ref={place} collapsable={false} tabIndex={-1} style={withoutRing}>
      {children}
    </View>
  )
}

/** Returns props for a scroll view, which then scrolls to the `MarkedPlace` components inside it. */
export function useMarkedPlaces(children: ReactNode): { ref: RefObject<any>; children: ReactNode } {
  const scrollView = useRef<ScrollView>(null)
  const show = useMemo((): Show => {
    const places = new Set<View>()
    return place => {
      places.add(place)
      void showFirstPlace(places, FIELD_HEIGHT, scrollView)
      return () => void places.delete(place)
    }
  }, [])
  return { ref: scrollView, children: <ShowContext.Provider value={show}>{children}</ShowContext.Provider> }
}
