import { bindStyle, View } from '@app/kit'
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { ext } from '../names'

/** Stays below the scrolling content, which fades out above it. */
export const FooterWrapper = bindStyle(ext('BottomSheet.FooterWrapper'))(
  ({ style, children }: { style?: any; children: ReactNode }) => (
    <View style={style.wrapper}>
      <LinearGradient pointerEvents="none" style={style.gradient.style} colors={style.gradient.colors} />
      {children}
    </View>
  ),
)
