/*
 * Draws items as wide pictures with title and subtitles underneath, each picture optionally
 * covered by an overlay. `LargeListLayout` separates what concerns a row from what concerns the
 * list, and `drawRow` joins the row part with the values that `resolveRow` finds in the item.
 * `LargeListItem` then takes its own props off and leaves the subtitles for `ItemSubtitle`.
 */
import { bindStyle, ImageBackground, Overlay, Row, Tile, Title, TouchableOpacity, View } from '@app/kit'
import type { ReactNode } from 'react'
import {
  assets,
  ContentList,
  type Item,
  ItemSubtitle,
  type ListLayoutProps,
  pressProps,
  RowWithActions,
  resolveRow,
  roomForActions,
} from '../listParts'
import { ext } from '../names'
import type { ListItemProps } from './CompactListLayout'

interface OverlayProps {
  hasOverlay?: boolean
  overlayStyleName?: string
  /**
   * Gets no item, so the same function serves each row. It is called only if `hasOverlay` is true.
   */
  renderOverlayChild?: () => ReactNode
}

interface LargeListItemProps extends ListItemProps, OverlayProps {
  /** The number of lines for the title. */
  numberOfLines?: number
}

/** Draws a wide picture with its texts below. */
export const LargeListItem = bindStyle(ext('LargeListItem'))<LargeListItemProps>(props => {
  const { item, title, imageSource, onPress, renderActions, style, numberOfLines = 2, ...rest } = props
  // The overlay props must come off here, or they would be spread into `ItemSubtitle` with the
  // subtitles.
  const { hasOverlay = false, overlayStyleName = '', renderOverlayChild, ...subtitles } = rest
  const actions = renderActions?.(item)
  return (
    <RowWithActions actions={actions}>
      <TouchableOpacity style={style.mainContainer} {...pressProps(onPress, item)} testID="contentList.item">
        <Tile>
          <ImageBackground
            styleName="large-wide placeholder"
            style={style.imageContainer}
            source={imageSource}
            defaultSource={assets.noImagePlaceholder}
          >
            {hasOverlay ? <Overlay styleName={overlayStyleName}>{renderOverlayChild?.()}</Overlay> : null}
          </ImageBackground>
          <Row>
            <View styleName="flexible">
              <Title numberOfLines={numberOfLines} styleName="sm-gutter-bottom">
                {title}
              </Title>
              <ItemSubtitle {...subtitles} containerStyleName="horizontal space-between" />
            </View>
            {actions && roomForActions}
          </Row>
        </Tile>
      </TouchableOpacity>
    </RowWithActions>
  )
})

/** Lists items with full-width pictures. An overlay, such as a play icon, can be drawn on each picture. */
export const LargeListLayout = bindStyle(ext('LargeListLayout'))<ListLayoutProps & OverlayProps>(props => {
  const { titleResolver, subtitleResolver, subtitleLeftResolver, subtitleRightResolver, imageUrlResolver, ...others } = props
  const { onPress, renderActions, hasOverlay, overlayStyleName, renderOverlayChild, renderRow, ...list } = others
  // An overlay prop that the caller omits is `undefined` here, so the defaults in `LargeListItem`
  // still apply: no overlay and no style names.
  const row = { onPress, renderActions, hasOverlay, overlayStyleName, renderOverlayChild }
  const drawRow = (item: Item) => <LargeListItem {...resolveRow(item, props)} {...row} />
  // A caller's `renderRow` takes the place of `drawRow`, and then neither the resolvers nor the
  // props in `row` have an effect.
  return <ContentList {...list} renderRow={renderRow ?? drawRow} />
})
