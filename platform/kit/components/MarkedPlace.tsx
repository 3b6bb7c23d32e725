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

/** A remark stands below its field, which has to be seen too. */
const FIELD_HEIGHT = 110

/** Brings a place into sight, or another one above it that is marked too; gives what forgets it again. */
type Show = (place: View) => () => void
const ShowContext = createContext<Show | undefined>(undefined)

interface MarkedPlaceProps {
  /** What was found wrong: a new record, even with the same words, shows the place again. */
  mark: { message: string }
  /** What the remark is about, for who hears it away from its place. */
  name?: string
  children: ReactNode
}

const withoutRing: object = { outlineStyle: 'none' }

/** A remark on something wrong in a form. The form scrolls to the first one that is out of sight. */
export function MarkedPlace({ mark, name, children }: MarkedPlaceProps) {
  const place = useRef<View>(null)
  const show = useContext(ShowContext)
  const read = useEffectEvent(({ message }: MarkedPlaceProps['mark']) => {
    // Browsers read an alert that appears; phones must be told.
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

/** What a scroll view needs to show the marked places in it. */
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
