import { bindStyle, Divider, ImageBackground, type Styled, Text, Title, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import { assets, imageSource, pressProps } from '../listParts'
import { ext } from '../names'

interface GridRowItemViewProps {
  id: string
  title: string
  subtitle?: string
  imageUrl?: string
  /** The number of lines for the subtitle. */
  numberOfLines?: number
  onPress?: (id: string) => void
  /** Returns buttons to draw on top of the picture. */
  renderActions?: (id: string) => ReactNode
}

function GridRowItemView({
  styleName,
  ...props
}: GridRowItemViewProps &
  Styled<
    'brivola.layouts.FullGridRowItemView' | 'brivola.layouts.HalfGridRowItemView' | 'brivola.layouts.FeaturedGridRowItemView'
  > & { styleName?: string }) {
  const { id, title, subtitle = '', imageUrl, numberOfLines = 2, onPress, style } = props
  return (
    <View styleName={styleName} style={style.container}>
      <TouchableOpacity {...pressProps(onPress, id)} testID="contentGrid.item">
        <ImageBackground
          source={imageSource(imageUrl)}
          defaultSource={assets.noImagePlaceholder}
          style={style.imageContainer}
          imageStyle={style.image}
        />
        <View style={style.textContainer}>
          <Title numberOfLines={1} style={style.title}>
            {title}
          </Title>
          <Text numberOfLines={numberOfLines} style={style.subtitle}>
            {subtitle}
          </Text>
        </View>
        <Divider styleName="line" />
      </TouchableOpacity>
      {props.renderActions && <View styleName="actions">{props.renderActions(id)}</View>}
    </View>
  )
}

export const FullGridRowItemView = bindStyle(ext('FullGridRowItemView'))(GridRowItemView)

export const HalfGridRowItemView = bindStyle(ext('HalfGridRowItemView'))<GridRowItemViewProps>(props => (
  <GridRowItemView numberOfLines={3} {...props} />
))

export const FeaturedGridRowItemView = bindStyle(ext('FeaturedGridRowItemView'))<GridRowItemViewProps>(props => (
  <GridRowItemView {...props} styleName="flexible" />
))
