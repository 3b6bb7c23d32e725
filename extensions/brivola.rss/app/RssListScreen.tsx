import { EmptyStateView } from '@app/kit'
import { type ResourceList, type State, useResourceList } from '@app/resources'
import { hasNothingToShow, RemoteDataListScreen } from 'brivola.layouts/app/lists/RemoteDataListScreen'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import type { ComponentProps } from 'react'
import type { FeedItem } from './attachments'
import { loadFeed, loadNextFeedPage } from './feeds'
import { t } from './texts'

/** Returns the feed's URL from the shortcut's settings, and the list of its items. Without a URL, nothing is loaded. */
export function useFeed<Item = FeedItem>(select: (state: State) => object, schema: string, tag: string, route?: object) {
  const { shortcut } = getRouteParams({ route })
  const feedUrl = shortcut?.settings?.feedUrl ?? ''
  const list = useResourceList<Item>(select, {
    key: feedUrl,
    load: feedUrl && shortcut ? () => loadFeed(schema, tag, shortcut.id) : false,
    loadNext: loadNextFeedPage,
  })
  return { feedUrl, list }
}

interface RssListScreenProps<Item> extends Omit<ComponentProps<typeof RemoteDataListScreen<Item>>, 'list'> {
  feedUrl: string
  list: ResourceList<Item>
}

/** Lists a feed's items page by page. Shows a message if the client hasn't set the feed's URL. */
export function RssListScreen<Item>({ feedUrl, ...props }: RssListScreenProps<Item>) {
  const unset = () => <EmptyStateView icon="error" message={t('noUrlMessage')} style={props.style?.emptyState} />
  return (
    <RemoteDataListScreen
      shouldRenderPlaceholderView={list => !feedUrl || hasNothingToShow(list)}
      {...props}
      renderPlaceholderView={feedUrl ? props.renderPlaceholderView : unset}
    />
  )
}
