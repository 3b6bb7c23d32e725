/*
 * Draws one list row as a touchable: picture, title, subtitle line, the caller's actions, then a
 * divider. The texts and the picture arrive already resolved, while `item` itself serves only as
 * the argument for `onPress` and `renderActions`. Props that the row doesn't name are passed on to
 * `ItemSubtitle`, which picks between one subtitle and a left and right pair.
 */
import { bindStyle, Divider, Image, Row, Subtitle, TouchableOpacity, View } from '@app/kit'
import type { ImageSourcePropType } from 'react-native'
import { assets } from '../assets'
import { pressProps } from '../items/pressProps'
import { ext } from '../names'
import { ItemSubtitle, type ItemSubtitleProps } from './ItemSubtitle'
import type { RowHandlers } from './listProps'

/**
 * `containerStyleName` is left out because the row sets it itself.
 */
export interface ListItemProps extends RowHandlers, Omit<ItemSubtitleProps, 'containerStyleName'> {
  item: any
  title: string
  imageSource?: ImageSourcePropType
  style?: any
}

/** A row with a small picture at its left. */
export const CompactListItem = bindStyle(ext('CompactListItem'))(
  ({ item, title, imageSource, onPress, renderActions, style, ...subtitles }: ListItemProps) => (
    <TouchableOpacity style={style.container} {...pressProps(onPress, item)} testID="contentList.item">
      <Row>
        <Image
          styleName="small placeholder"
          style={style.imageContainer}
          source={imageSource}
          defaultSource={assets.noImagePlaceholder}
        />
        <View styleName="flexible vertical stretch space-between">
          <Subtitle numberOfLines={2} style={style.title}>
            {title}
          </Subtitle>
          <ItemSubtitle {...subtitles} containerStyleName="horizontal space-between" />
        </View>
        {renderActions?.(item)}
      </Row>
      <Divider styleName="line" />
    </TouchableOpacity>
  ),
)
