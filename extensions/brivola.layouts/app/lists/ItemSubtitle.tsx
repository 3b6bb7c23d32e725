import { Caption, View } from '@app/kit'
import type { ReactNode } from 'react'

export interface ItemSubtitleProps {
  subtitle?: ReactNode
  subtitleLeft?: string
  subtitleRight?: string
  /** Of the line with two subtitles. */
  containerStyleName?: string
}

/** One subtitle, else two at the ends of a line. The right one never stands alone. */
export function ItemSubtitle({
  subtitle = '',
  subtitleLeft = '',
  subtitleRight = '',
  containerStyleName = 'horizontal',
}: ItemSubtitleProps) {
  if (subtitle) return typeof subtitle === 'object' ? subtitle : <Caption numberOfLines={1}>{subtitle}</Caption>
  if (!subtitleLeft) return null
  return (
    <View styleName={containerStyleName}>
      <Caption numberOfLines={1} styleName="collapsible">
        {subtitleLeft}
      </Caption>
      {subtitleRight ? <Caption numberOfLines={1}>{subtitleRight}</Caption> : null}
    </View>
  )
}
