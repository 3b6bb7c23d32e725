import { Pressable } from '@app/device/double-tap'
import { platform } from '@app/device/platform'
import { useReducedMotion } from '@app/device/reduced-motion'
import { type Style, View } from '@app/kit'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { t } from '../texts'

interface FlipViewProps {
  front: ReactNode
  back: ReactNode
  canFlip: boolean
  style?: Style
}

const HALF_TURN = 180

const point = { position: 'absolute', width: 1, height: 1 }

const side = (turn: Animated.Value, from: number) => ({
  ...StyleSheet.absoluteFill,
  backfaceVisibility: 'hidden' as const,
  transform: [
    { perspective: 1000 },
    { rotateX: turn.interpolate({ inputRange: [0, HALF_TURN], outputRange: [`${from}deg`, `${from + HALF_TURN}deg`] }) },
  ],
})

/** Shows one side of a card, and turns the card over when tapped. */
export function FlipView({ front, back, canFlip, style }: FlipViewProps) {
  const [isTurned, setTurned] = useState(false)
  const turn = useRef(new Animated.Value(0)).current
  const isCalm = useReducedMotion()
  useEffect(() => {
    const toValue = isTurned ? HALF_TURN : 0
    if (isCalm) turn.setValue(toValue)
    else Animated.spring(turn, { toValue, friction: 6, useNativeDriver: !platform.browser }).start()
  }, [isTurned, isCalm, turn])

  return (
    <Pressable
      testID="card.flip"
      disabled={!canFlip}
      accessible={canFlip}
      accessibilityRole={canFlip ? 'button' : undefined}
      accessibilityHint={canFlip ? t('tapOnCardToFlipHint') : undefined}
      style={style}
      onPress={() => setTurned(!isTurned)}
    >
      <Animated.View aria-hidden={isTurned} pointerEvents="none" style={side(turn, 0)}>
        {front}
      </Animated.View>
      <Animated.View aria-hidden={!isTurned} pointerEvents="none" style={side(turn, HALF_TURN)}>
        {back}
      </Animated.View>
      {/* Screen readers read this hint in browsers, which ignore `accessibilityHint`. */}
      {canFlip && platform.browser && <View accessible accessibilityLabel={t('tapOnCardToFlipHint')} style={point} />}
    </Pressable>
  )
}
