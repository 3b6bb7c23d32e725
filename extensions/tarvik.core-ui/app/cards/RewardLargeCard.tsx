import { bindStyle, TouchableOpacity, View } from '@app/kit'
import { ext } from '../names'
import { BaseCard, CardLine, CardPicture, CardProgress, type RewardCardBaseProps, type TextProps } from './cardParts'

interface RewardLargeCardProps extends RewardCardBaseProps {
  chipText?: string
  chipTextProps?: TextProps
}

const fill = { flex: 1 }

/** A card as wide as the screen, with its picture on top. */
export const RewardLargeCard = bindStyle(ext('RewardLargeCard'))<RewardLargeCardProps>(props => {
  const { style, imageSource = {}, showProgressBar = true } = props
  return (
    <TouchableOpacity accessibilityRole="button" onPress={props.onPress} style={fill}>
      <BaseCard style={style.cardStyle} elevation={props.elevation}>
        <CardPicture {...props.imageProps} source={imageSource} style={style} />
        <CardLine text={props.title} numberOfLines={2} style={style.titleStyles} extraProps={props.titleProps} />
        <CardProgress progress={props.progress} isShown={showProgressBar} progressLabel={props.progressLabel} style={style} />
        <View style={style.horizontalContainer}>
          <CardLine text={props.subtitle} numberOfLines={1} style={style.subtitleStyles} extraProps={props.subtitleProps} />
          <CardLine text={props.chipText} numberOfLines={1} style={style.chipStyles} extraProps={props.chipTextProps} />
        </View>
      </BaseCard>
    </TouchableOpacity>
  )
})
