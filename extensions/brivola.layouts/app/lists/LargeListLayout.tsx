import { bindStyle } from '@app/kit'
import { ContentList } from '../items/ContentList'
import { ext } from '../names'
import { LargeListItem, type OverlayProps } from './LargeListItem'
import { type ListLayoutProps, resolveRow } from './listProps'

/** Rows with a picture of full width, which may carry an overlay such as a play sign. */
export const LargeListLayout = bindStyle(ext('LargeListLayout'))((props: ListLayoutProps & OverlayProps) => {
  const { titleResolver, subtitleResolver, subtitleLeftResolver, subtitleRightResolver, imageUrlResolver, ...others } = props
  const { onPress, renderActions, hasOverlay, overlayStyleName, renderOverlayChild, renderRow, ...list } = others
  const row = { onPress, renderActions, hasOverlay, overlayStyleName, renderOverlayChild }
  const drawRow = (item: any) => <LargeListItem {...resolveRow(item, props)} {...row} />
  return <ContentList {...list} renderRow={renderRow ?? drawRow} />
})
