import { useReducedMotion } from '@app/device/reduced-motion'
import { StyleSheet, View } from 'react-native'

/** A strip of light that moves across the parent, to show that content is loading. CSS animates it, not JavaScript. */
export function Shimmer({ color }: { color: string }) {
  if (useReducedMotion()) return null
  const backgroundImage = `linear-gradient(90deg, transparent, ${color}, transparent)`
  return <View style={[styles.gleam, { backgroundImage } as object]} />
}

const styles = StyleSheet.create({
  gleam: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: '100%',
    animationKeyframes: [{ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } }],
    animationDuration: '1.4s',
    animationIterationCount: 'infinite',
  } as object,
})
