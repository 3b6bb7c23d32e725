import { platform } from '@app/device/platform'
import { bindStyle, Image, ProgressBar, type StyleOf, View } from '@app/kit'
import type { ReactElement, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { ext } from '../names'
import { TextComponent, type TextComponentProps } from '../TextComponent'

type Look = StyleOf<'tarvik.core-ui.RewardCard' | 'tarvik.core-ui.RewardGridItemCard' | 'tarvik.core-ui.RewardLargeCard'>

const offsets: Record<number, { height: number; radius: number }> = {
  1: { height: 0.5, radius: 0.75 },
  2: { height: 0.75, radius: 1.5 },
}

/** Returns the style of a raised view. Android draws its shadow from `elevation`. Other systems need shadow styles. */
export function shadow(elevation: number) {
  if (platform.os === 'android' && !platform.browser) return { elevation }
  if (!elevation) return {}
  const { height, radius } = offsets[elevation] ?? { height: elevation - 1, radius: elevation }
  return { shadowColor: '#000000', shadowOpacity: 0.24, shadowOffset: { width: 0, height }, shadowRadius: radius }
}

interface BaseCardProps {
  /** From 0 (flat) to 10. */
  elevation?: number
  children?: ReactNode
}

/** The background that the reward cards share. */
export const BaseCard = bindStyle(ext('BaseCard'))<BaseCardProps>(({ elevation = 3, style, children }) => (
  <View style={{ ...style, ...shadow(elevation) }}>{children}</View>
))

export type CardText = ReactNode | (() => ReactElement | null)
export type TextProps = Partial<TextComponentProps>

export interface RewardCardBaseProps {
  imageSource?: ImageSourcePropType
  imageProps?: object
  title?: ReactNode
  titleProps?: TextProps
  subtitle?: ReactNode
  subtitleProps?: TextProps
  /** From 0 to 1. */
  progress?: number
  /** For screen readers, which skip a bar without a name. */
  progressLabel?: string
  showProgressBar?: boolean
  elevation?: number
  onPress?: () => void
}

type LineProps = Omit<TextComponentProps, 'text'> & { text?: ReactNode; extraProps?: TextProps }

/** Draws a line of a card. If `text` is an element, it is drawn unchanged. */
export function CardLine({ text, extraProps, ...props }: LineProps) {
  if (typeof text !== 'string' && typeof text !== 'number' && text) return <>{text}</>
  return <TextComponent {...props} text={text ? String(text) : ''} {...extraProps} />
}

export const CardPicture = ({ source, style, ...props }: { source: ImageSourcePropType | undefined; style: Look }) => (
  <View style={style.imageContainer}>
    <Image styleName="placeholder" {...props} accessible={false} source={source} style={style.imageStyle} />
  </View>
)

const touchArea = { top: 10, bottom: 10 }

interface CardProgressProps extends Pick<RewardCardBaseProps, 'progress' | 'progressLabel'> {
  isShown: boolean
  style: Look
}

export function CardProgress({ progress, progressLabel, isShown, style }: CardProgressProps) {
  return (
    <View style={style.progressBarContainer}>
      {isShown && (
        <ProgressBar
          {...style.progressBar}
          progress={progress}
          hitSlop={touchArea}
          // With the role "progressbar", screen readers would only read the number, not the label.
          accessibilityRole="image"
          accessibilityValue={undefined}
          accessibilityLabel={progressLabel}
        />
      )}
    </View>
  )
}
