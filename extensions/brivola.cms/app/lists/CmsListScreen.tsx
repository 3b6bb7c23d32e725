import { EmptyStateView, Screen, View } from '@app/kit'
import { type Collection, find, type ResourceList, type State } from '@app/resources'
import { t as appText } from 'brivola.application/app/texts'
import { ListPlaceholder } from 'brivola.layouts/app/lists/RemoteDataListScreen'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type ReactNode, useLayoutEffect } from 'react'
import { categoryKey } from '../state'
import { t } from '../texts'
import { CategoryDropDown, CmsHeader } from './CmsHeader'
import { SkeletonLoading } from './SkeletonLoading'
import { useCategories } from './useCategories'
import { useContentList, useContentQuery, useSearch } from './useContentList'

interface CmsListScreenProps<Item> extends Pick<ScreenProps, 'navigation' | 'route'> {
  schema: string
  /** Returns the lists by category, as `cmsCollection` stores them. */
  lists: (state: State) => Record<string, Collection>
  /** Draws the loaded list. Its argument includes loading state, refresh and paging. */
  renderList: (list: ResourceList<Item>) => ReactNode
  style?: { screen?: object; emptyState?: object; categories?: object }
  testID?: string
}

const besideTitle = { maxWidth: 110 }

type Categories = ReturnType<typeof useCategories>

/** Puts the category picker into the navigation bar if the client's settings want it there. */
function useCategoriesInBar(navigation: ScreenProps['navigation'], isWanted: boolean, categories: Categories, style?: object) {
  const { items, selected, select } = categories
  useLayoutEffect(() => {
    if (!isWanted) return
    navigation.setOptions({
      headerRight: () => (
        <View style={besideTitle}>
          <CategoryDropDown
            styleName="navigation-bar"
            categories={items}
            selectedCategory={selected}
            onCategorySelected={select}
            style={style}
          />
        </View>
      ),
    })
  }, [navigation, isWanted, items, selected, select, style])
}

/** Lists the content of the category that the customer has chosen, with a search field. */
export function CmsListScreen<Item>({
  navigation,
  route,
  schema,
  lists,
  renderList,
  style = {},
  testID,
}: CmsListScreenProps<Item>) {
  const { shortcut, screenSettings = {}, screenId = route.name } = getRouteParams({ route })
  const { categoryPickerType, hasFeaturedItem, listType } = screenSettings
  const categories = useCategories(shortcut, screenId)
  const { searchText, setSearchText, search } = useSearch()
  useCategoriesInBar(navigation, categoryPickerType === 'navBarDropdown', categories, style.categories)

  const query = { 'filter[categories]': categories.selected?.id, ...useContentQuery(shortcut, search) }
  const list = useContentList<Item>({
    lists,
    key: categoryKey(query) || undefined,
    query,
    load: asked => find(schema, '', { query: asked }),
  })

  // Until a category is selected, there is no list to load. The screen then shows the loading status of the categories.
  const source = categories.selected ? list : categories
  const isOver = source.status.isInitialized && !source.status.isBusy
  const content = () => {
    if (!categories.hasParent) {
      return <EmptyStateView icon="error" message={appText('preview.noContentErrorMessage')} style={style.emptyState} />
    }
    if (categories.selected && list.items.length) return renderList(list)
    if (!isOver) return <SkeletonLoading hasFeaturedItem={hasFeaturedItem} listType={listType} />
    if (search && !source.status.isError) {
      return <EmptyStateView icon="search" message={t('noSearchResultsText')} style={style.emptyState} />
    }
    return <ListPlaceholder list={source} style={style.emptyState} />
  }
  return (
    <Screen style={style.screen} testID={testID}>
      <CmsHeader
        categories={categories.items}
        categoryPickerType={categoryPickerType}
        selectedCategory={categories.selected}
        searchText={searchText}
        shouldRenderSearch={shortcut?.settings?.isInAppContentSearchEnabled ?? true}
        onCategorySelected={categories.select}
        onSearchTextChange={setSearchText}
        onClearSearchText={() => setSearchText('')}
        style={style.categories}
      />
      {content()}
    </Screen>
  )
}
