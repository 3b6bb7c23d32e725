import { Image, ProgressBar, View } from '@app/kit'
import type { ReactElement, ReactNode } from 'react'
import { TextComponent, type TextComponentProps } from 'tarvik.auth/app/login/TextComponent'

export type CardText = ReactNode | (() => ReactElement | null)
export type TextProps = Partial<TextComponentProps>

export interface RewardCardBaseProps {
  imageSource?: any
  imageProps?: object
  title?: ReactNode
  titleProps?: TextProps
  subtitle?: ReactNode
  subtitleProps?: TextProps
  /** From 0 to 1. */
  progress?: number
  showProgressBar?: boolean
  elevation?: number
  onPress?: () => void
  style?: any
}

type LineProps = Omit<TextComponentProps, 'text'> & { text?: ReactNode; further?: TextProps }

/** A text of the card; an element is drawn as it is. */
export function CardLine({ text, further, ...props }: LineProps) {
  if (typeof text !== 'string' && typeof text !== 'number' && text) return <>{text}</>
  return <TextComponent {...props} text={text ? String(text) : ''} {...further} />
}

export const CardPicture = ({ source, style, ...props }: { source: any; style: any }) => (
  <View style={style.imageContainer}>
    <Image styleName="placeholder" {...props} accessible={false} source={source} style={style.imageStyle} />
  </View>
)

const touchArea = { top: 10, bottom: 10 }

export function CardProgress({ progress, isShown, style }: { progress?: number; isShown: boolean; style: any }) {
  return (
    <View style={style.progressBarContainer}>
      {isShown && <ProgressBar {...style.progressBar} progress={progress} hitSlop={touchArea} />}
    </View>
  )
}
