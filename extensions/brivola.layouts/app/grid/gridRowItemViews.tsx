import { bindStyle, Divider, ImageBackground, type Styled, Text, Tile, Title, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import { assets, imageSource, pressProps } from '../listParts'
import { ext } from '../names'

interface GridRowItemViewProps {
  id: string
  title: string
  subtitle?: string
  imageUrl?: string
  /** Of the subtitle. */
  numberOfLines?: number
  onPress?: (id: string) => void
  /** Drawn over the picture. */
  renderActions?: (id: string) => ReactNode
}

function GridRowItemView({
  styleName,
  actions,
  ...props
}: GridRowItemViewProps &
  Styled<
    'brivola.layouts.FullGridRowItemView' | 'brivola.layouts.HalfGridRowItemView' | 'brivola.layouts.FeaturedGridRowItemView'
  > & { styleName?: string; actions?: ReactNode }) {
  const { id, title, subtitle = '', imageUrl, numberOfLines = 2, onPress, style } = props
  return (
    <TouchableOpacity styleName={styleName} style={style.container} {...pressProps(onPress, id)} testID="contentGrid.item">
      <ImageBackground
        source={imageSource(imageUrl)}
        defaultSource={assets.noImagePlaceholder}
        style={style.imageContainer}
        imageStyle={style.image}
      >
        {actions}
      </ImageBackground>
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
  )
}

const drawActions = ({ id, renderActions }: GridRowItemViewProps) =>
  renderActions ? (
    <View virtual styleName="actions">
      {renderActions(id)}
    </View>
  ) : null

export const FullGridRowItemView = bindStyle(ext('FullGridRowItemView'))<GridRowItemViewProps>(props => (
  <GridRowItemView {...props} actions={drawActions(props)} />
))

export const HalfGridRowItemView = bindStyle(ext('HalfGridRowItemView'))<GridRowItemViewProps>(props => (
  <GridRowItemView numberOfLines={3} {...props} actions={drawActions(props)} />
))

export const FeaturedGridRowItemView = bindStyle(ext('FeaturedGridRowItemView'))<GridRowItemViewProps>(props => (
  <GridRowItemView {...props} styleName="flexible" actions={<Tile styleName="fill-parent">{drawActions(props)}</Tile>} />
))
