import { bindStyle } from '@app/kit'
import { ContentList } from '../items/ContentList'
import { ext } from '../names'
import { CompactListItem } from './CompactListItem'
import { type ListLayoutProps, resolveRow } from './listProps'

/** Rows with a small picture. */
export const CompactListLayout = bindStyle(ext('CompactListLayout'))((props: ListLayoutProps) => {
  const { titleResolver, subtitleResolver, subtitleLeftResolver, subtitleRightResolver, imageUrlResolver, ...others } = props
  const { onPress, renderActions, renderRow, ...list } = others
  const drawRow = (item: any) => <CompactListItem {...resolveRow(item, props)} onPress={onPress} renderActions={renderActions} />
  return <ContentList {...list} renderRow={renderRow ?? drawRow} />
})
