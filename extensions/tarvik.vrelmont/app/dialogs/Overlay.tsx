import { Modal } from '@app/device/modal'
import { Backdrop } from '@app/device/modal/Backdrop'
import { platform } from '@app/device/platform'
import { useReducedMotion } from '@app/device/reduced-motion'
import { KeyboardAvoided, LOWER_INSET, type Style, useKeyboardHeight } from '@app/kit'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, KeyboardAvoidingView, StyleSheet, useWindowDimensions } from 'react-native'

export interface OverlayProps {
  isVisible: boolean
  /** Called when the customer wants to close the overlay. Must set `isVisible` to false: the overlay doesn't hide itself. */
  close: () => void
  closesOnBackdrop?: boolean
  /** "slide" moves the content up from the bottom edge. */
  animation?: 'slide' | 'fade'
  /** Moves the content up when the on-screen keyboard opens. */
  avoidKeyboard?: boolean
  /** Read out by screen readers when the overlay opens. */
  label?: string
  style?: Style
  children: ReactNode
}

const ANIMATION_MS = 300
const BACKDROP_OPACITY = 0.4

/** Returns the progress of opening and closing, from 0 to 1. The overlay stays mounted until it has closed. */
function useMovement(isVisible: boolean) {
  const progress = useRef(new Animated.Value(0)).current
  const [isDrawn, setDrawn] = useState(isVisible)
  if (isVisible && !isDrawn) setDrawn(true)
  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: ANIMATION_MS,
      useNativeDriver: !platform.browser,
    })
    movement.start(({ finished }) => {
      if (finished && !isVisible) setDrawn(false)
    })
    return () => movement.stop()
  }, [progress, isVisible])
  return { progress, isDrawn }
}

/** Covers and dims the whole app. */
export function Overlay({ isVisible, close, animation = 'slide', style, children, ...props }: OverlayProps) {
  const { closesOnBackdrop, avoidKeyboard = false, label } = props
  const { height } = useWindowDimensions()
  const keyboard = useKeyboardHeight()
  const { progress, isDrawn } = useMovement(isVisible)
  const isMotionReduced = useReducedMotion()
  const below = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })
  const movement = isMotionReduced || animation === 'fade' ? { opacity: progress } : { transform: [{ translateY: below }] }
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [0, BACKDROP_OPACITY] })
  return (
    <Modal transparent visible={isDrawn} isClosing={!isVisible} accessibilityLabel={label} onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: 'black', opacity }]}>
        <Backdrop style={{ flex: 1 }} onPress={closesOnBackdrop ? close : undefined} />
      </Animated.View>
      <KeyboardAvoidingView
        enabled={avoidKeyboard}
        behavior={platform.os === 'ios' ? 'padding' : undefined}
        pointerEvents="box-none"
        // The keyboard also covers the room that the content leaves for Android's navigation bar.
        style={{ flex: 1, paddingBottom: avoidKeyboard ? Math.max(0, keyboard - LOWER_INSET) : 0 }}
      >
        <Animated.View pointerEvents="box-none" style={[{ flex: 1, justifyContent: 'center' }, style, movement]}>
          <KeyboardAvoided value={avoidKeyboard}>{children}</KeyboardAvoided>
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  )
}
