import { bindStyle, View } from '@app/kit'
import { BottomSheetFooter, type BottomSheetFooterProps } from '@gorhom/bottom-sheet'
import { LinearGradient } from 'expo-linear-gradient'
import { createContext, type ReactNode, useContext } from 'react'
import { ext } from '../names'

/** What the sheet's owner wants to see in the footer. */
export const FooterContent = createContext<ReactNode>(null)

/** Stays at the lower edge of the sheet, above the scrolling content, which fades out into it. */
const FooterWrapper = bindStyle(ext('BottomSheet.FooterWrapper'))(({ style, children }: { style?: any; children: ReactNode }) => (
  <View style={style.wrapper}>
    <LinearGradient pointerEvents="none" style={style.gradient.style} colors={style.gradient.colors} />
    {children}
  </View>
))

/** The control draws a new footer for every new component: this one stays the same, whatever it shows. */
export const Footer = ({ animatedFooterPosition }: BottomSheetFooterProps) => (
  <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
    <FooterWrapper>{useContext(FooterContent)}</FooterWrapper>
  </BottomSheetFooter>
)
