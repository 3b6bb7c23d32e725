import { bindStyle, View, variable } from '@app/kit'
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet'
import { LinearGradient } from 'expo-linear-gradient'
import { createContext, type ReactNode, useContext, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { runOnJS, useAnimatedReaction, useSharedValue } from 'react-native-reanimated'
import { ext } from '../names'
import { t } from '../texts'

/** Removes the library's labels for screen readers. They are always in English, and call every part "adjustable". */
const withoutLabel = { accessible: false, accessibilityRole: null, accessibilityLabel: null }

/** Closes the sheet when touched. With a keyboard or a screen reader, customers use the sheet's close button instead. */
const renderBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.3} {...withoutLabel} />
)

const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[{ borderRadius: 15 }, style]} />
)

/** Defaults of all sheets: as high as their content, and closed by dragging them down. */
const defaults = {
  backdropComponent: renderBackdrop,
  backgroundComponent: Background,
  enablePanDownToClose: true,
  enableDynamicSizing: true,
  /** An open on-screen keyboard moves the sheet up. When the keyboard closes, the sheet moves back down. */
  keyboardBlurBehavior: 'restore' as const,
  ...withoutLabel,
}

/** Returns the props for the library's sheet, and whether any part of the sheet is visible. */
export function useSheet() {
  // Starts as false, like the library's first report. Otherwise, the focus would jump while the sheet opens.
  const [isOpen, setOpen] = useState(false)
  // Watches the animation, because `onChange` isn't called if the customer closes the sheet while it is opening.
  const animatedIndex = useSharedValue(-1)
  useAnimatedReaction(
    () => animatedIndex.value > -1,
    (isShown, wasShown) => {
      if (isShown !== wasShown) runOnJS(setOpen)(isShown)
    },
  )
  const sheetProps = {
    ...defaults,
    animatedIndex,
    backgroundStyle: { backgroundColor: variable('backgroundColor') },
    handleIndicatorStyle: { backgroundColor: variable('text.color') },
  }
  return { isOpen, sheetProps }
}

/** The small bar at the top by which customers drag the sheet. */
export const Handle = bindStyle(ext('BottomSheet.Handle'))<BottomSheetHandleProps>(({ style, ...props }) => (
  <View style={style.wrapper}>
    <BottomSheetHandle
      {...props}
      style={style.handle}
      accessibilityRole="image"
      accessibilityLabel={t('bottomSheet.accessibility.bottomSheetHandleLabel')}
      accessibilityHint={t('bottomSheet.accessibility.bottomSheetHandleHint')}
    />
  </View>
))

/** The footer's content, and a callback that receives its height. */
export const FooterContent = createContext<{ content?: ReactNode; onHeight?: (height: number) => void }>({})

interface FooterWrapperProps {
  children: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
}

/** Stays at the bottom of the sheet. The content scrolls behind the footer, and fades out at the footer's upper edge. */
const FooterWrapper = bindStyle(ext('BottomSheet.FooterWrapper'))<FooterWrapperProps>(({ style, children, onLayout }) => (
  <View style={style.wrapper} onLayout={onLayout}>
    <LinearGradient pointerEvents="none" style={style.gradient.style} colors={style.gradient.colors} />
    {children}
  </View>
))

/** Reads the content from a context, so that the footer isn't mounted anew whenever the content changes. */
export function Footer({ animatedFooterPosition }: BottomSheetFooterProps) {
  const { content, onHeight } = useContext(FooterContent)
  return (
    <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
      <FooterWrapper onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>{content}</FooterWrapper>
    </BottomSheetFooter>
  )
}
