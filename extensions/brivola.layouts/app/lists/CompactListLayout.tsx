/*
 * Turns a list of items into compact rows. `CompactListLayout` splits its props three ways:
 * resolvers for `resolveRow`, handlers for the row, and the rest for `ContentList`, which chooses
 * between the list and the empty message. For each item, `resolveRow` reads the texts and the
 * picture, and `CompactListItem` draws them, with any actions laid over the touchable.
 */
import { bindStyle, Divider, Image, Row, Subtitle, TouchableOpacity, View } from '@app/kit'
import type { ImageSourcePropType } from 'react-native'
import {
  assets,
  ContentList,
  type Item,
  ItemSubtitle,
  type ItemSubtitleProps,
  type ListLayoutProps,
  pressProps,
  type RowHandlers,
  RowWithActions,
  resolveRow,
  roomForActions,
} from '../listParts'
import { ext } from '../names'

export interface ListItemProps extends RowHandlers, Omit<ItemSubtitleProps, 'containerStyleName'> {
  item: Item
  title: string
  imageSource?: ImageSourcePropType
}

/** Draws a row with a small picture on the left. */
export const CompactListItem = bindStyle(ext('CompactListItem'))<ListItemProps>(
  ({ item, title, imageSource, onPress, renderActions, style, ...subtitles }) => {
    // Kept in a variable because it is needed twice: `RowWithActions` lays it over the row, and a
    // truthy value also reserves a width of 32 beside the texts.
    const actions = renderActions?.(item)
    return (
      <RowWithActions actions={actions}>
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
            {actions && roomForActions}
          </Row>
          <Divider styleName="line" />
        </TouchableOpacity>
      </RowWithActions>
    )
  },
)

/** Lists items as rows with a small picture. */
export const CompactListLayout = bindStyle(ext('CompactListLayout'))<ListLayoutProps>(props => {
  // The resolvers are named here to keep them out of `list`; `resolveRow` reads them from the full
  // `props`.
  const { titleResolver, subtitleResolver, subtitleLeftResolver, subtitleRightResolver, imageUrlResolver, ...others } = props
  const { onPress, renderActions, renderRow, ...list } = others
  const drawRow = (item: Item) => <CompactListItem {...resolveRow(item, props)} onPress={onPress} renderActions={renderActions} />
  // With the caller's `renderRow`, `onPress` and `renderActions` reach no row, so that function
  // must handle touches itself.
  return <ContentList {...list} renderRow={renderRow ?? drawRow} />
})
