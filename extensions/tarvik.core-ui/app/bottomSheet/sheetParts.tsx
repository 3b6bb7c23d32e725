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

/** The library calls each part of a sheet something to adjust, in English. To screen readers the frame around it is a dialog. */
const nameless = { accessible: false, accessibilityRole: null, accessibilityLabel: null }

/** Closes the sheet by touch alone; the keyboard and screen readers have the sheet's close button. */
const renderBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.3} {...nameless} />
)

const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[{ borderRadius: 15 }, style]} />
)

/** How every sheet behaves until its caller says otherwise: as high as its content, dragged down to close. */
const sheetSettings = {
  backdropComponent: renderBackdrop,
  backgroundComponent: Background,
  enablePanDownToClose: true,
  enableDynamicSizing: true,
  /** Down again with the keyboard that has lifted it. */
  keyboardBlurBehavior: 'restore' as const,
  ...nameless,
}

/**
 * Returns the settings in the theme's colours, and whether any part of the sheet is visible. A sheet counts as closed until it
 * moves: the library says so while it measures, and the focus would otherwise go in, out and in again.
 */
export function useSheet() {
  const [isOpen, setOpen] = useState(false)
  // `onChange` isn't enough: it reports nothing when a sheet is closed while it still opens.
  const animatedIndex = useSharedValue(-1)
  useAnimatedReaction(
    () => animatedIndex.value > -1,
    (isShown, wasShown) => {
      if (isShown !== wasShown) runOnJS(setOpen)(isShown)
    },
  )
  const settings = {
    ...sheetSettings,
    animatedIndex,
    backgroundStyle: { backgroundColor: variable('backgroundColor') },
    handleIndicatorStyle: { backgroundColor: variable('text.color') },
  }
  return { isOpen, settings }
}

/** The bar at the top edge by which the sheet is dragged. */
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

/** Stays at the lower edge of the sheet, above the scrolling content, which fades out into it. */
const FooterWrapper = bindStyle(ext('BottomSheet.FooterWrapper'))<FooterWrapperProps>(({ style, children, onLayout }) => (
  <View style={style.wrapper} onLayout={onLayout}>
    <LinearGradient pointerEvents="none" style={style.gradient.style} colors={style.gradient.colors} />
    {children}
  </View>
))

/** The library mounts a new footer for every new component, so this component always stays the same. */
export function Footer({ animatedFooterPosition }: BottomSheetFooterProps) {
  const { content, onHeight } = useContext(FooterContent)
  return (
    <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
      <FooterWrapper onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>{content}</FooterWrapper>
    </BottomSheetFooter>
  )
}
