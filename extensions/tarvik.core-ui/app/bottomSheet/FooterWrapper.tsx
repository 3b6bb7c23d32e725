import { bindStyle, View } from '@app/kit'
import { BottomSheetFooter, type BottomSheetFooterProps } from '@gorhom/bottom-sheet'
import { LinearGradient } from 'expo-linear-gradient'
import { createContext, type ReactNode, useContext } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { ext } from '../names'

/** What the sheet's owner wants to see in the footer, and who wants to know how high that is. */
export const FooterContent = createContext<{ content?: ReactNode; onHeight?: (height: number) => void }>({})

interface FooterWrapperProps {
  children: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
  style?: any
}

/** Stays at the lower edge of the sheet, above the scrolling content, which fades out into it. */
const FooterWrapper = bindStyle(ext('BottomSheet.FooterWrapper'))(({ style, children, onLayout }: FooterWrapperProps) => (
  <View style={style.wrapper} onLayout={onLayout}>
    <LinearGradient pointerEvents="none" style={style.gradient.style} colors={style.gradient.colors} />
    {children}
  </View>
))

/** The control draws a new footer for every new component: this one stays the same, whatever it shows. */
export function Footer({ animatedFooterPosition }: BottomSheetFooterProps) {
  const { content, onHeight } = useContext(FooterContent)
  return (
    <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
      <FooterWrapper onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>{content}</FooterWrapper>
    </BottomSheetFooter>
  )
}
