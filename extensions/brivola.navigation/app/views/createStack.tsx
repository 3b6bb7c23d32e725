import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native'
import { createContext, useContext, useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFocusInside, withoutRing } from './focusInside'
import { type Navigator, outOfSight, type RouteView, type Untyped } from './navigator'
import { HeaderAbove, ScreenHeader } from './ScreenHeader'

/** Whether the customer can go back from this stack's first screen. */
const SomethingBehind = createContext(false)

interface CardProps {
  view: RouteView
  isCovered: boolean
  canGoBack: boolean
}

function Card({ view, isCovered, canGoBack }: CardProps) {
  const card = useFocusInside(isCovered, canGoBack)
  const isBelowHeader = useContext(HeaderAbove)
  const hasHeader = view.options.headerShown !== false
  const titleId = useId()
  return (
    <View
      ref={card}
      role="group"
      aria-labelledby={hasHeader ? titleId : undefined}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, withoutRing, isCovered && outOfSight]}
    >
      {hasHeader ? <ScreenHeader {...{ view, isCovered, canGoBack, titleId }} /> : null}
      <View style={{ flex: 1 }}>
        <SomethingBehind.Provider value={canGoBack}>
          <HeaderAbove.Provider value={isBelowHeader || hasHeader}>{view.render()}</HeaderAbove.Provider>
        </SomethingBehind.Provider>
      </View>
    </View>
  )
}

/**
 * A stack for browsers, without gestures and animations. It opens screens twice as fast as the navigation library's own stack.
 */
function BrowserStack(props: Untyped) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props)
  const isSomethingBehind = useContext(SomethingBehind)
  return render(
    <View style={{ flex: 1 }}>
      {state.routes.map(({ key }, index) => (
        <Card
          key={key}
          view={descriptors[key] as RouteView}
          isCovered={index !== state.index}
          canGoBack={isSomethingBehind || index > 0}
        />
      ))}
    </View>,
  )
}

export const createStack = () => createNavigatorFactory(BrowserStack)() as unknown as Navigator
/** Empty, because browsers don't animate the change of a screen. */
export const slideFromRight = {}
/** Empty, because in browsers CSS centres the title. */
export const centredBar = {}
