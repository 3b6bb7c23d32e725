import { platform } from '@app/device/platform'
import { useReducedMotion } from '@app/device/reduced-motion'
import type { AnyProps } from '@app/kit'
import { createStackNavigator, Header, type StackHeaderProps, TransitionPresets } from '@react-navigation/stack'
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Navigator, Untyped } from './navigator'

const atOnce = { animation: 'timing', config: { duration: 0 } } as const
/**
 * Leaves `cardStyleInterpolator` as it is. The app only learns the setting after its start, and iPhones ignore a new position for a
 * screen that an animation has moved. The screen could stay outside the window.
 */
const still = { transitionSpec: { open: atOnce, close: atOnce } }

/** Creates a stack. Its screens appear at once if the customer prefers reduced motion. */
export function createStack(): Navigator {
  const stack = createStackNavigator() as unknown as Navigator
  function PhoneStack({ screenOptions, ...props }: AnyProps) {
    const isStill = useReducedMotion()
    const optionsOf = (screen: Untyped) => ({
      ...(typeof screenOptions === 'function' ? screenOptions(screen) : screenOptions),
      ...(isStill && still),
    })
    return <stack.Navigator {...props} screenOptions={optionsOf} />
  }
  return { ...stack, Navigator: PhoneStack }
}

interface ButtonsProps {
  children: ReactNode
  onWidth: (width: number) => void
}

/** The buttons on one side of a header. They are measured before they become visible, and again whenever they change. */
function Buttons({ children, onWidth }: ButtonsProps) {
  const view = useRef<View>(null)
  useLayoutEffect(() => view.current?.measure((_x, _y, width) => onWidth(width)))
  return (
    <View ref={view} style={buttons} onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}>
      {children}
    </View>
  )
}

const buttons = { flexDirection: 'row', alignItems: 'center' } as const
const GUTTER = 15

/** Returns the width of the buttons on one side of a header, or -1 until new buttons have been measured. */
function useWidth(draw: unknown) {
  const [known, setKnown] = useState({ draw, width: -1 })
  const keep = (width: number) => setKnown(last => (last.draw === draw && last.width === width ? last : { draw, width }))
  return [draw ? (known.draw === draw ? known.width : -1) : 0, keep] as const
}

/**
 * Centres the title as long as it fits between the buttons. For this, both sides get the width of the wider one. If the title
 * is too long, the side with fewer buttons shrinks first. In browsers, CSS does all this.
 */
function CentredHeader({ options, ...props }: StackHeaderProps) {
  const { headerLeft, headerRight, headerLeftContainerStyle, headerRightContainerStyle } = options
  const [left, keepLeft] = useWidth(headerLeft)
  const [right, keepRight] = useWidth(headerRight)
  const sideOf = (own: number, other: number) =>
    own < other && own >= 0
      ? { flexBasis: other + GUTTER, minWidth: own + GUTTER, flexShrink: 1e6 }
      : { flexBasis: 'auto' as const, flexShrink: 0 }
  return (
    <Header
      {...props}
      options={{
        ...options,
        headerLeft: headerLeft && (button => <Buttons onWidth={keepLeft}>{headerLeft(button)}</Buttons>),
        headerRight: headerRight && (button => <Buttons onWidth={keepRight}>{headerRight(button)}</Buttons>),
        headerLeftContainerStyle: [headerLeftContainerStyle, sideOf(left, right)],
        headerRightContainerStyle: [headerRightContainerStyle, sideOf(right, left)],
      }}
    />
  )
}

export const centredBar: object = {
  header: (props: StackHeaderProps) => <CentredHeader {...props} />,
  // The same values that the navigation library uses for its own header.
  headerMode: platform.os === 'ios' ? 'float' : 'screen',
}

export const slideFromRight: object = TransitionPresets.SlideFromRightIOS
