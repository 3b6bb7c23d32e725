import { ShareButton, type Style } from '@app/kit'
import { find, type State, useResourceList } from '@app/resources'
import { t } from 'brivola.application/app/texts'
import { composeNavigationStyles } from 'brivola.navigation/app/header/headerStyles'
import { useBarOverPicture } from 'brivola.navigation/app/header/useBarOverPicture'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffect, useLayoutEffect, useState } from 'react'

/** Fields that every page about the client has. */
export interface PageRecord {
  name?: string
  image?: { url?: string } | null
  web?: string
}

interface ContentPage {
  schema: string
  select: (state: State) => object
  /** Further query parameters, sent along with the category. */
  query?: Record<string, unknown>
}

/** Loads the first record of the category that the shortcut names. */
export function useContentPage<Record extends PageRecord>({ route }: Pick<ScreenProps, 'route'>, page: ContentPage) {
  const { shortcut } = getRouteParams({ route })
  const category = shortcut?.settings?.parentCategory?.id || undefined
  const query = JSON.stringify(page.query ?? {})
  const list = useResourceList<Record>(page.select, {
    key: category ?? '',
    load: category !== undefined && (() => find(page.schema, '', { query: { 'filter[categories]': category, ...page.query } })),
  })
  const [loadedQuery, setLoadedQuery] = useState(query)
  useEffect(() => {
    if (loadedQuery === query) return
    setLoadedQuery(query)
    void list.refresh()
  }, [loadedQuery, query, list.refresh])

  const { isBusy, isInitialized, isError } = list.status
  const record: Record | undefined = list.items[0]
  const hasNothing = category === undefined || (isInitialized && !isBusy && !record)
  return {
    record,
    hasFailed: isError && !record,
    tryAgain: list.refresh,
    isLoading: !record && !hasNothing,
    /** Shown instead of the page if there is no record. */
    emptyState: !hasNothing
      ? undefined
      : category === undefined
        ? { message: t('preview.noContentErrorMessage') }
        : { onRetry: list.refresh, message: t(isError ? 'unexpectedErrorMessage' : 'emptyCollectionErrorMessage') },
  }
}

/** Scroll position in px at which the picture is no longer behind the header. */
const PICTURE_END = 300

interface PageHeader {
  record?: PageRecord
  isLoading: boolean
  title: string
  /** Options for a header that shows the client's picture. */
  pictureHeader?: object
}

/**
 * Sets up the page's header. It only becomes transparent once the page has a picture. Returns the scroll handler for the page's
 * scroll view.
 */
export function usePageHeader({ navigation, route }: ScreenProps, { record, isLoading, title, pictureHeader }: PageHeader) {
  const hasClearStyle = getRouteParams({ route }).screenSettings?.navigationBarStyle === 'clear'
  // The header is only transparent if the page has a picture and the header has none.
  const isOverPicture = hasClearStyle && !pictureHeader && Boolean(record?.image?.url)
  const { isClear, onScroll } = useBarOverPicture({ isOverPicture, pictureEnd: PICTURE_END })
  const { web, name } = record ?? {}
  useLayoutEffect(() => {
    const overPicture = ['clear', isClear ? 'shaded' : 'fade']
    const styles = hasClearStyle && record ? (isOverPicture ? overPicture : ['boxing']) : []
    navigation.setOptions({
      ...composeNavigationStyles(styles),
      headerTransparent: isOverPicture,
      title,
      headerShown: !hasClearStyle || !isLoading,
      headerRight: ({ tintColor }: object & { tintColor?: unknown }) =>
        web ? <ShareButton styleName="clear" title={name} url={web} tint={tintColor as Style} /> : null,
      ...pictureHeader,
    })
  }, [navigation, hasClearStyle, isOverPicture, isClear, isLoading, title, web, name, pictureHeader, record])
  return onScroll
}
