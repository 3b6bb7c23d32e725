import { useReducedMotion } from '@app/device/reduced-motion'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'

/** A strip of light that moves across the parent, to show that content is loading. */
export function Shimmer({ color }: { color: string }) {
  const [width, setWidth] = useState(0)
  const [position] = useState(() => new Animated.Value(-1))
  const prefersReducedMotion = useReducedMotion()

  useEffect(() => {
    if (prefersReducedMotion) return undefined
    const passing = Animated.timing(position, { toValue: 1, duration: 1400, easing: Easing.linear, useNativeDriver: true })
    const endless = Animated.loop(passing)
    endless.start()
    return () => endless.stop()
  }, [position, prefersReducedMotion])

  if (prefersReducedMotion) return null
  const translateX = Animated.multiply(position, width)
  return (
    <Animated.View
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}
    >
      <LinearGradient colors={['transparent', color, 'transparent']} start={start} end={end} style={StyleSheet.absoluteFill} />
    </Animated.View>
  )
}

const start = { x: 0, y: 0 }
const end = { x: 1, y: 0 }
