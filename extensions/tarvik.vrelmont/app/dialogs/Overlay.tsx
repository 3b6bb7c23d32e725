import { Modal } from '@app/device/modal'
import { platform } from '@app/device/platform'
import { useReducedMotion } from '@app/device/reduced-motion'
import { KeyboardAvoided, type Style, useKeyboardHeight } from '@app/kit'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, KeyboardAvoidingView, StyleSheet, useWindowDimensions, View } from 'react-native'

export interface OverlayProps {
  isVisible: boolean
  /** Called by every way out; its owner hides it. */
  close: () => void
  closesOnBackdrop?: boolean
  /** "slide" comes up from the bottom edge. */
  animation?: 'slide' | 'fade'
  /** Moves up when the keyboard comes. */
  avoidKeyboard?: boolean
  /** Read out when it opens. */
  label?: string
  style?: Style
  children: ReactNode
}

const ANIMATION_MS = 300
const BACKDROP_OPACITY = 0.4

/** From 0 to 1 while it comes, and back while it goes; until then it stays drawn. */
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
    movement.start(({ finished }) => finished && !isVisible && setDrawn(false))
    return () => movement.stop()
  }, [progress, isVisible])
  return { progress, isDrawn }
}

/** Lies above the whole app and dims it. */
export function Overlay({ isVisible, close, animation = 'slide', style, children, ...props }: OverlayProps) {
  const { closesOnBackdrop, avoidKeyboard = false, label } = props
  const { height } = useWindowDimensions()
  const keyboard = useKeyboardHeight()
  const { progress, isDrawn } = useMovement(isVisible)
  const isCalm = useReducedMotion()
  const below = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })
  const movement = isCalm || animation === 'fade' ? { opacity: progress } : { transform: [{ translateY: below }] }
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [0, BACKDROP_OPACITY] })
  return (
    <Modal transparent visible={isDrawn} accessibilityLabel={label} onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: 'black', opacity }]}>
        {/* No button: the keyboard's way out is Escape, and the focus belongs to the content. */}
        <View
          style={{ flex: 1 }}
          onStartShouldSetResponder={() => true}
          onResponderRelease={closesOnBackdrop ? close : undefined}
        />
      </Animated.View>
      <KeyboardAvoidingView
        enabled={avoidKeyboard}
        behavior={platform.os === 'ios' ? 'padding' : undefined}
        pointerEvents="box-none"
        style={{ flex: 1, paddingBottom: avoidKeyboard ? keyboard : 0 }}
      >
        <Animated.View pointerEvents="box-none" style={[{ flex: 1, justifyContent: 'center' }, style, movement]}>
          <KeyboardAvoided value={avoidKeyboard}>{children}</KeyboardAvoided>
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  )
}
