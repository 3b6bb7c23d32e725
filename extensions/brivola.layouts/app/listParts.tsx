import { Caption, EmptyStateView, ListView, type Style, View, variable } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ComponentProps, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import noImagePlaceholder from './assets/images/no-image-placeholder.png'

export const assets = { noImagePlaceholder }

/** An item of any type. Layouts read its values with resolvers. */
export type Item = AnyValue

/** Finds a value in an item: a path such as "video.thumbnailurl", or a function. */
export type Resolver = string | ((item: Item) => unknown)

/** Returns the value that the resolver finds in the item, or the default. */
export function resolveProp(item: Item, resolver: Resolver | undefined, defaultValue?: unknown): Item {
  if (!resolver) return defaultValue
  const value =
    typeof resolver === 'function' ? resolver(item) : resolver.split('.').reduce((inner: Item, name) => inner?.[name], item)
  return value ?? defaultValue
}

/** Returns the picture at an address, or the placeholder if there is no address. */
export const imageSource = (url: unknown): ImageSourcePropType =>
  typeof url === 'string' && url ? { uri: url } : assets.noImagePlaceholder

/**
 * Props for a touchable that passes `value` to `onPress`. Without `onPress`, it doesn't dim when touched, and the Tab key skips
 * it.
 */
export function pressProps<Value>(onPress: ((value: Value) => void) | undefined, value: Value) {
  return onPress ? { onPress: () => onPress(value) } : { activeOpacity: 1, focusable: false }
}

export interface EmptyStateProps {
  emptyStateMessage?: string
  emptyStateIconName?: string
  emptyStateAction?: () => void
}

type ContentListProps = ComponentProps<typeof ListView> & EmptyStateProps

/** A list that shows the caller's message if it is empty, but not while it loads. */
export function ContentList({ emptyStateMessage, emptyStateIconName, emptyStateAction, ...list }: ContentListProps) {
  if (list.data?.length || list.loading || !emptyStateMessage) return <ListView {...list} />
  return <EmptyStateView message={emptyStateMessage} icon={emptyStateIconName} onRetry={emptyStateAction} />
}

/** These resolvers find the texts and the picture for an item's row. */
interface RowResolvers {
  titleResolver: Resolver
  subtitleResolver?: Resolver
  /** Two texts at the left and right end of one line. They are shown only if there is no subtitle. */
  subtitleLeftResolver?: Resolver
  subtitleRightResolver?: Resolver
  imageUrlResolver?: Resolver
}

export interface RowHandlers {
  onPress?: (item: Item) => void
  /** Returns buttons to draw at the end of the row. */
  renderActions?: (item: Item) => ReactNode
}

interface RowWithActionsProps {
  actions: ReactNode
  style?: Style
  children: ReactNode
}

/**
 * Draws further buttons on top of a row. If they were inside the row's own button, screen readers would treat them all as one
 * button.
 */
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

/** Keeps a row's texts clear of the buttons at its end. */
export const roomForActions = <View style={{ width: 32 }} />

/** The props of `ListView`, and those that describe a row. */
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
  subtitleLeft?: ReactNode
  subtitleRight?: string
  /** Style names for the line with two subtitles. */
  containerStyleName?: string
}

/** Draws `subtitle`, or else `subtitleLeft` and `subtitleRight` in one line. Draws nothing if `subtitleLeft` is missing. */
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
