import { bindStyle, View } from '@app/kit'
import type { ReactNode } from 'react'
import { ext } from '../names'
import { shadow } from './shadow'

interface BaseCardProps {
  /** From 0, flat, to 10. */
  elevation?: number
  style?: any
  children?: ReactNode
}

/** The surface that every card is drawn on. */
export const BaseCard = bindStyle(ext('BaseCard'))(({ elevation = 3, style, children }: BaseCardProps) => (
  <View style={{ ...style, ...shadow(elevation) }}>{children}</View>
))
