import { bindStyle, Card, Divider, Row, Subtitle, Tile, Title, TouchableOpacity, View } from '@app/kit'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { imageSource } from 'brivola.layouts/app/listParts'
import type { ComponentProps, ComponentType, ReactNode } from 'react'
import { FastImage, FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'

import { ext } from '../names'

export interface ContentItemProps {
  title?: string | null
  imageUrl?: string | null
  /** Captions next to the title, such as date or author. */
  details?: ReactNode
  /** A separate button in the lower corner. */
  action?: ReactNode
  onPress: () => void
  testID?: string
  style?: object
}

/** Darkens a picture, so that the texts on it are readable. */
const PictureTile = bindStyle(ext('PictureTile'))<ComponentProps<typeof Tile>>(props => <Tile {...props} />)

interface TextsOnPictureProps {
  size: 'featured' | 'large-banner' | 'large-portrait' | 'large-ultra-wide'
  imageUrl?: string | null
  tile?: 'text-centric'
  style?: object
  children: ReactNode
}

/**
 * Draws texts at the lower edge of a picture. Without a picture, the texts fill the whole area, on a background in the client's
 * colour.
 */
export const TextsOnPicture = ({ size, imageUrl, tile, style, children }: TextsOnPictureProps) => (
  <FastImageBackground
    styleName={`${size} ${imageUrl ? 'placeholder' : 'plain'}`}
    source={imageUrl ? { uri: imageUrl } : undefined}
  >
    <PictureTile styleName={tile} style={imageUrl ? style : { ...wholeFrame, ...style }}>
      {children}
    </PictureTile>
  </FastImageBackground>
)

const wholeFrame = { flexGrow: 1, justifyContent: 'center' }

const besideAction = { paddingRight: 44 }
const aboveAction = { paddingBottom: 70 }
const besidePicture = { paddingLeft: 15 }
const textStyle = ({ action }: ContentItemProps) => (action ? besideAction : undefined)

const Compact = (props: ContentItemProps) => (
  <>
    <Row>
      <FastImage styleName="small rounded-corners placeholder" source={imageSource(props.imageUrl)} />
      <View styleName="flexible vertical stretch space-between" style={textStyle(props)}>
        <Subtitle numberOfLines={2}>{props.title}</Subtitle>
        {props.details}
      </View>
    </Row>
    <Divider styleName="line" />
  </>
)

const Medium = (props: ContentItemProps) => (
  <Card styleName="horizontal sm-gutter-horizontal sm-gutter-top">
    <FastImage styleName="medium-portrait rounded-corners placeholder" source={imageSource(props.imageUrl)} />
    <View styleName="content vertical stretch space-between" style={besidePicture}>
      <Subtitle numberOfLines={3}>{props.title}</Subtitle>
      <View style={textStyle(props)}>{props.details}</View>
    </View>
  </Card>
)

const Large = (props: ContentItemProps) => (
  <View styleName="paper md-gutter-bottom">
    <FastImage styleName="large-wide placeholder" source={imageSource(props.imageUrl)} />
    <View styleName="md-gutter" style={textStyle(props)}>
      <Title numberOfLines={2}>{props.title}</Title>
      {props.details}
    </View>
  </View>
)

const Tall = (props: ContentItemProps) => (
  <>
    <TextsOnPicture size="large-banner" imageUrl={props.imageUrl} style={textStyle(props)}>
      <PageTitle numberOfLines={3}>{props.title}</PageTitle>
      {props.details}
    </TextsOnPicture>
    <Divider styleName="line" />
  </>
)

const Featured = (props: ContentItemProps) => (
  <>
    <TextsOnPicture size="featured" imageUrl={props.imageUrl} tile="text-centric" style={props.action ? aboveAction : undefined}>
      <PageTitle styleName="md-gutter-bottom">{props.title}</PageTitle>
      {props.details}
    </TextsOnPicture>
    <Divider styleName="line" />
  </>
)

const GridCell = (props: ContentItemProps) => (
  <Card styleName="flexible">
    <FastImage styleName="medium-wide placeholder" source={imageSource(props.imageUrl)} />
    <View styleName="content vertical stretch space-between">
      <Subtitle numberOfLines={3} styleName="sm-gutter-bottom">
        {props.title}
      </Subtitle>
      <View style={textStyle(props)}>{props.details}</View>
    </View>
  </Card>
)

const corner = { position: 'absolute', right: 8, bottom: 8 }
const atEnd = { position: 'absolute', right: 8, top: 0, bottom: 0, justifyContent: 'center' }
const below = { position: 'absolute', left: 0, right: 0, bottom: 15, alignItems: 'center' }
const fill = { flexGrow: 1 }

/**
 * Makes an item pressable. The item's `action` button is drawn next to the pressable area, not inside it, because screen readers
 * can't reach a button inside a button.
 */
const item =
  (Body: ComponentType<ContentItemProps>, place: object = corner) =>
  (props: ContentItemProps) => (
    <View style={fill}>
      <TouchableOpacity
        accessibilityRole="button"
        testID={props.testID}
        style={{ ...fill, ...props.style }}
        onPress={props.onPress}
      >
        <Body {...props} />
      </TouchableOpacity>
      {props.action && (
        <View pointerEvents="box-none" style={place}>
          {props.action}
        </View>
      )}
    </View>
  )

export const CompactItem = item(Compact, atEnd)
export const MediumItem = item(Medium)
export const LargeItem = item(Large)
export const TileItem = item(Tall)
export const FeaturedItem = item(Featured, below)
export const GridItem = item(GridCell)

/**
 * Returns the layout that the client's settings name. The default is the compact list, which is also the loading skeleton's
 * default.
 */
export function layoutOf<View>(layouts: { 'compact-list': View; [listType: string]: View }, listType = ''): View {
  if (Object.hasOwn(layouts, listType)) return layouts[listType]!
  if (listType) console.error(`List item not registered for layout ${listType}`)
  return layouts['compact-list']
}
