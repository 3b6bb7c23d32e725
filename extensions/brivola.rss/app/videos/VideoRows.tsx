import { Caption, Divider, Icon, ImageBackground, Overlay, Row, Subtitle, TouchableOpacity, View } from '@app/kit'
import { assets, imageSource } from 'brivola.layouts/app/listParts'
import { LargeListItem } from 'brivola.layouts/app/lists/LargeListLayout'
import type { ReactElement } from 'react'
import { Ago } from 'tarvik.vrelmont/app/texts/Ago'

/** Title, picture and time are props, because each kind of video has other names for these fields. */
interface VideoRowProps<Video> {
  video: Video
  title?: string
  picture?: string
  time?: string
  onPress: (video: Video) => void
}

export type VideoRow = <Video>(props: VideoRowProps<Video>) => ReactElement

export const playIcon = () => <Icon name="play" />

/** Draws a wide picture with its texts below. */
export const LargeVideoRow: VideoRow = ({ video, title = '', picture, time, onPress }) => (
  <LargeListItem
    item={video}
    title={title}
    subtitle={
      time && (
        <Caption numberOfLines={1}>
          <Ago time={time} />
        </Caption>
      )
    }
    imageSource={imageSource(picture)}
    hasOverlay
    overlayStyleName="rounded-small"
    renderOverlayChild={playIcon}
    onPress={onPress}
  />
)

/** Draws a smaller picture with its texts beside it. */
export const SmallVideoRow: VideoRow = ({ video, title = '', picture, time, onPress }) => (
  <TouchableOpacity onPress={() => onPress(video)} testID="contentList.item">
    <Row>
      <ImageBackground
        styleName="medium rounded-corners placeholder"
        source={imageSource(picture)}
        defaultSource={assets.noImagePlaceholder}
      >
        <Overlay styleName="rounded-small">{playIcon()}</Overlay>
      </ImageBackground>
      <View styleName="vertical stretch space-between md-gutter-horizontal flexible">
        <Subtitle numberOfLines={3}>{title}</Subtitle>
        <Caption numberOfLines={1}>
          <Ago time={time} />
        </Caption>
      </View>
    </Row>
    <Divider styleName="line" />
  </TouchableOpacity>
)
