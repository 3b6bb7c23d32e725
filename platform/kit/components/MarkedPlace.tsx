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

/** Distance to scroll above an error message, so that its field is visible too. */
const FIELD_HEIGHT = 110

/** Scrolls to a place, or to the first marked place above it. Returns a function that unmarks the place. */
type Show = (place: View) => () => void
const ShowContext = createContext<Show | undefined>(undefined)

interface MarkedPlaceProps {
  /** The error found. A new object scrolls to the place again, even with the same message. */
  mark: { message: string }
  /** Name of the field, for screen readers. */
  name?: string
  children: ReactNode
}

const withoutRing: object = { outlineStyle: 'none' }

/** Marks an error message in a form. The form scrolls to its first message if that isn't visible. */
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

/** Returns props that let a scroll view scroll to the marked places in it. */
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
