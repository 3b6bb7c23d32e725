import { memoWithTexts } from '@app/framework'
import { bindStyle, type Style, type Styled, TouchableOpacity, View } from '@app/kit'
import { type ReactElement, type ReactNode, useMemo } from 'react'
import { ext } from '../names'
import {
  BaseCard,
  CardLine,
  CardPicture,
  CardProgress,
  type CardText,
  type RewardCardBaseProps,
  type TextProps,
} from './cardParts'

interface RewardGridItemCardProps extends Omit<RewardCardBaseProps, 'title' | 'subtitle'> {
  title?: CardText
  subtitle?: CardText
  validUntil?: string
  validUntilProps?: TextProps
  chipText?: string
  chipTextProps?: TextProps
  additionalContent?: ReactNode
}

const fill = { flex: 1 }

function useCardText(text: CardText, lines: number, style: Style, extraProps?: TextProps): ReactElement | null {
  return useMemo(() => {
    if (typeof text === 'function') return text()
    return <CardLine accessible text={text} numberOfLines={lines} style={style} extraProps={extraProps} />
  }, [text, lines, style, extraProps])
}

function GridItemCard(props: RewardGridItemCardProps & Styled<'tarvik.core-ui.RewardGridItemCard'>) {
  const { style, imageSource = {}, validUntil = '', elevation = 0, showProgressBar = true } = props
  const title = useCardText(props.title, 2, style.titleStyles, props.titleProps)
  const subtitle = useCardText(props.subtitle, 1, style.subtitleStyles, props.subtitleProps)
  return (
    <View style={fill}>
      <BaseCard style={style.cardStyle} elevation={elevation}>
        {/* Screen readers read the card's texts one by one, so the touch area must not merge them. */}
        <TouchableOpacity accessible={false} onPress={props.onPress} style={props.additionalContent ? undefined : fill}>
          <CardPicture {...props.imageProps} source={imageSource} style={style} />
          {title}
          <CardLine
            {...props.validUntilProps}
            accessible={validUntil !== ''}
            renderWithEmptyText
            text={validUntil}
            style={style.validUntilStyles}
          />
          <CardProgress progress={props.progress} isShown={showProgressBar} progressLabel={props.progressLabel} style={style} />
          <View style={style.horizontalContainer}>
            {subtitle}
            <CardLine
              accessibilityRole="text"
              text={props.chipText}
              numberOfLines={1}
              style={style.chipStyles}
              extraProps={props.chipTextProps}
            />
          </View>
        </TouchableOpacity>
        {props.additionalContent}
      </BaseCard>
    </View>
  )
}

/** A card for a grid with two columns. */
export const RewardGridItemCard = memoWithTexts(bindStyle(ext('RewardGridItemCard'))(GridItemCard))
