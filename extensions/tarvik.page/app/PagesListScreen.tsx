import { bindStyle, Caption, ListView, Screen, Text, TouchableOpacity, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { ext } from './names'
import { type AppPage, usePages } from './pages'
import { t } from './texts'

/** Lists the pages of one group. */
export default bindStyle(ext('PagesListScreen'))<ScreenProps<{ groupId?: string }>>(({ route, style }) => {
  const { groupId } = getRouteParams({ route })
  const list = usePages(groupId, true)
  const { isInitialized, isError } = list.status
  const renderPage = useCallback(
    ({ id, name, subtitle }: AppPage) => (
      <TouchableOpacity
        accessibilityRole="button"
        testID={`page.${id}`}
        style={style.itemContainer}
        onPress={() => navigateTo(ext('PageScreen'), { pageId: id, collectionKey: groupId })}
      >
        <View styleName="flexible">
          <Caption styleName="bold-font" style={style.title}>
            {name}
          </Caption>
          <Text style={style.subtitle}>{subtitle}</Text>
        </View>
        <VrelIcon iconName="right-arrow" defaultIcon="right-arrow" color={style.subtitle.color} />
      </TouchableOpacity>
    ),
    [style, groupId],
  )
  const empty = (
    <LoadFailure
      message={t(isError ? 'pagesListScreen.dataFetchErrorMessage' : 'pagesListScreen.dataNotAvailable')}
      onRetry={isError ? list.refresh : undefined}
    />
  )
  return (
    <Screen testID="screen.pages">
      <ListView
        list={list}
        renderRow={renderPage}
        RefreshControl={RefreshControl}
        emptyView={isInitialized ? empty : null}
        renderFooter={() => <View styleName="lg-gutter-bottom" />}
        initialListSize={20}
        style={style.listStyle}
      />
    </Screen>
  )
})
