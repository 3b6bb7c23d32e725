import { createContext, type ReactNode, type RefObject, useCallback, useContext, useLayoutEffect, useRef, useState } from 'react'
import { type ScrollView, View } from 'react-native'
import { showFirstPlace } from './showPlace'

const MarkedPlaces = createContext<Set<View> | undefined>(undefined)

const withoutRing = { outlineStyle: 'none' } as object

/** A remark on something wrong in a form, which the form's scroll view can find. */
export function MarkedPlace({ children }: { children: ReactNode }) {
  const places = useContext(MarkedPlaces)
  const register = useCallback(
    (view: View | null) => {
      if (view) places?.add(view)
      return () => {
        if (view) places?.delete(view)
      }
    },
    [places],
  )
  return (
    <View ref={register} collapsable={false} tabIndex={-1} style={withoutRing}>
      {children}
    </View>
  )
}

/** A remark stands below its field, which has to be seen too. */
const FIELD_HEIGHT = 110

/** Scrolls to the first marked place, if it is out of sight, each time the form has `faults` anew. */
export function useMarkedPlaces(faults: object | undefined, children: ReactNode): { ref: RefObject<any>; children: ReactNode } {
  const [places] = useState(() => new Set<View>())
  const scrollView = useRef<ScrollView>(null)
  const start = useRef<View>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same faults, found once more, are worth showing again
  useLayoutEffect(() => {
    if (places.size && scrollView.current && start.current) {
      void showFirstPlace(places, FIELD_HEIGHT, scrollView.current, start.current)
    }
  }, [faults])
  return {
    ref: scrollView,
    children: faults ? (
      <MarkedPlaces.Provider value={places}>
        <View ref={start} collapsable={false} style={{ position: 'absolute' }} />
        {children}
      </MarkedPlaces.Provider>
    ) : (
      children
    ),
  }
}
