import { platform } from '@app/device/platform'
import { bindStyle, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import { ext } from '../names'
import { BaseCard, CardLine, CardPicture, CardProgress, type RewardCardBaseProps } from './cardParts'

interface RewardCardProps extends RewardCardBaseProps {
  /** The text of a button next to the title. */
  ctaButton?: string
  additionalContent?: ReactNode
  right?: ReactNode
}

const titleRow = {
  flexDirection: 'row',
  justifyContent: 'center',
  flex: 1,
  // Otherwise, browsers would draw a long title in large letters over the line below it.
  ...(platform.browser && { minHeight: 'auto' }),
}

/** A list row with the picture on the left and the texts beside it. */
export const RewardCard = bindStyle(ext('RewardCard'))<RewardCardProps>(props => {
  const { style, showProgressBar = true, onPress } = props
  const card = (
    <BaseCard style={style.cardStyle} elevation={props.elevation}>
      {props.imageSource && <CardPicture {...props.imageProps} source={props.imageSource} style={style} />}
      <View style={style.verticalContainer}>
        <View style={titleRow}>
          <CardLine
            renderWithEmptyText
            text={props.title}
            numberOfLines={2}
            style={style.titleStyles}
            extraProps={props.titleProps}
          />
          <CardLine text={props.ctaButton} numberOfLines={1} style={style.ctaButtonStyles} />
        </View>
        <CardLine
          renderWithEmptyText
          text={props.subtitle}
          numberOfLines={1}
          style={style.subtitleStyles}
          extraProps={props.subtitleProps}
        />
        {showProgressBar && <CardProgress isShown progress={props.progress} progressLabel={props.progressLabel} style={style} />}
        {props.additionalContent}
      </View>
      {props.right}
    </BaseCard>
  )
  if (typeof onPress !== 'function') return card
  return (
    <TouchableOpacity accessible={false} onPress={onPress}>
      {card}
    </TouchableOpacity>
  )
})
