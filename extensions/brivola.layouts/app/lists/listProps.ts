import type { ListView } from '@app/kit'
import type { ComponentProps, ReactNode } from 'react'
import type { EmptyStateProps } from '../items/ContentList'
import { imageSource } from '../items/imageSource'
import { type Resolver, resolveProp } from '../items/resolveProp'

/** Where the items of a list have what a row shows. */
interface RowResolvers {
  titleResolver: Resolver
  subtitleResolver?: Resolver
  /** Two subtitles at the ends of one line. */
  subtitleLeftResolver?: Resolver
  subtitleRightResolver?: Resolver
  imageUrlResolver?: Resolver
}

export interface RowHandlers {
  onPress?: (item: any) => void
  /** Drawn at the end of the row. */
  renderActions?: (item: any) => ReactNode
}

/** Whatever is not named here goes to the kit's list unchanged: `loading`, `onRefresh`, `onLoadMore` and the like. */
export type ListLayoutProps = Omit<ComponentProps<typeof ListView>, 'renderRow'> &
  RowResolvers &
  RowHandlers &
  EmptyStateProps & {
    /** Replaces the whole row. */
    renderRow?: (item: any) => ReactNode
  }

export const resolveRow = (item: any, resolvers: RowResolvers) => ({
  item,
  title: resolveProp(item, resolvers.titleResolver, ''),
  subtitle: resolveProp(item, resolvers.subtitleResolver, ''),
  subtitleLeft: resolveProp(item, resolvers.subtitleLeftResolver, ''),
  subtitleRight: resolveProp(item, resolvers.subtitleRightResolver, ''),
  imageSource: imageSource(resolveProp(item, resolvers.imageUrlResolver)),
})
