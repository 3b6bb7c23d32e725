import { Caption, EmptyStateView, ListView, type Style, View, variable } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ComponentProps, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import noImagePlaceholder from './assets/images/no-image-placeholder.png'

export const assets = { noImagePlaceholder }

/** Whatever a list shows: only the caller's functions and paths know what it is. */
export type Item = AnyValue

/** Where an item has a value: a path such as "video.thumbnailurl", or a function of the item. */
export type Resolver = string | ((item: Item) => unknown)

/** The value that the resolver finds in the item; the default when there is no resolver or no value. */
export function resolveProp(item: Item, resolver: Resolver | undefined, defaultValue?: unknown): Item {
  if (!resolver) return defaultValue
  const value =
    typeof resolver === 'function' ? resolver(item) : resolver.split('.').reduce((inner: Item, name) => inner?.[name], item)
  return value ?? defaultValue
}

/** The picture at an address; without one the picture that stands for a missing one. */
export const imageSource = (url: unknown): ImageSourcePropType =>
  typeof url === 'string' && url ? { uri: url } : assets.noImagePlaceholder

/** Reports a press with `value`. Without a handler the touchable neither dims nor takes the keyboard's focus. */
export function pressProps<Value>(onPress: ((value: Value) => void) | undefined, value: Value) {
  return onPress ? { onPress: () => onPress(value) } : { activeOpacity: 1, focusable: false }
}

export interface EmptyStateProps {
  emptyStateMessage?: string
  emptyStateIconName?: string
  emptyStateAction?: () => void
}

type ContentListProps = ComponentProps<typeof ListView> & EmptyStateProps

/** A list that says why it is empty, if the caller has a message for that. Nothing is called empty while it still loads. */
export function ContentList({ emptyStateMessage, emptyStateIconName, emptyStateAction, ...list }: ContentListProps) {
  if (list.data?.length || list.loading || !emptyStateMessage) return <ListView {...list} />
  return <EmptyStateView message={emptyStateMessage} icon={emptyStateIconName} onRetry={emptyStateAction} />
}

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
  onPress?: (item: Item) => void
  /** Drawn at the end of the row. */
  renderActions?: (item: Item) => ReactNode
}

interface RowWithActionsProps {
  actions: ReactNode
  style?: Style
  children: ReactNode
}

/** What else can be pressed lies over the end of the row, not in its button: screen readers would take both as one. */
export const RowWithActions = ({ actions, style, children }: RowWithActionsProps) =>
  actions ? (
    <View style={style}>
      {children}
      <View pointerEvents="box-none" style={{ position: 'absolute', right: 0, bottom: 0, padding: variable('mediumGutter') }}>
        {actions}
      </View>
    </View>
  ) : (
    children
  )

/** Keeps the texts of such a row away from its end. */
export const roomForActions = <View style={{ width: 32 }} />

/** Whatever is not named here goes to the kit's list unchanged: `loading`, `onRefresh`, `onLoadMore` and the like. */
export type ListLayoutProps = Omit<ComponentProps<typeof ListView>, 'renderRow'> &
  RowResolvers &
  RowHandlers &
  EmptyStateProps & {
    /** Replaces the whole row. */
    renderRow?: (item: Item) => ReactNode
  }

export const resolveRow = (item: Item, resolvers: RowResolvers) => ({
  item,
  title: resolveProp(item, resolvers.titleResolver, ''),
  subtitle: resolveProp(item, resolvers.subtitleResolver, ''),
  subtitleLeft: resolveProp(item, resolvers.subtitleLeftResolver, ''),
  subtitleRight: resolveProp(item, resolvers.subtitleRightResolver, ''),
  imageSource: imageSource(resolveProp(item, resolvers.imageUrlResolver)),
})

export interface ItemSubtitleProps {
  subtitle?: ReactNode
  subtitleLeft?: string
  subtitleRight?: string
  /** Of the line with two subtitles. */
  containerStyleName?: string
}

/** One subtitle, else two at the ends of a line. The right one never stands alone. */
export function ItemSubtitle({
  subtitle = '',
  subtitleLeft = '',
  subtitleRight = '',
  containerStyleName = 'horizontal',
}: ItemSubtitleProps) {
  if (subtitle) return typeof subtitle === 'object' ? subtitle : <Caption numberOfLines={1}>{subtitle}</Caption>
  if (!subtitleLeft) return null
  return (
    <View styleName={containerStyleName}>
      <Caption numberOfLines={1} styleName="collapsible">
        {subtitleLeft}
      </Caption>
      {subtitleRight ? <Caption numberOfLines={1}>{subtitleRight}</Caption> : null}
    </View>
  )
}
