import { bindStyle, Screen } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { layoutOf } from 'brivola.cms/app/lists/ContentItem'
import { FilteredContentList } from 'brivola.cms/app/lists/FilteredContentList'
import { useContentFilterButton, useFilteredContent } from 'brivola.cms/app/lists/useFilteredContent'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback, useMemo, useRef } from 'react'
import { FeaturedArticleView, GridArticleView, getItemProps, listLayouts } from './ArticleViews'
import { ext } from './names'
import { type Article, fetchNews, getLatestNews } from './state'
import { t } from './texts'

const source = { lists: getLatestNews, load: fetchNews, hasPlaces: false }

export const nextArticleOf = (articles: Article[], { id }: Article): Article | undefined =>
  articles[articles.findIndex(article => article.id === id) + 1]

/** Returns a function that opens an article. The article's screen also gets the next article, for the button at its end. */
function useOpenArticle(articles: Article[], shortcut?: Shortcut) {
  const latest = useRef({ articles, shortcut })
  latest.current = { articles, shortcut }
  return useMemo(() => {
    function openArticle(article: Article) {
      const nextArticle = nextArticleOf(latest.current.articles, article)
      // The article's screen reads its layout from the shortcut.
      const params = { title: article.title ?? '', article, nextArticle, openArticle, shortcut: latest.current.shortcut }
      navigateTo(ext('ArticleDetailsScreen'), params)
    }
    return (id: string) => {
      const article = latest.current.articles.find(one => one.id === id)
      if (article) openArticle(article)
    }
  }, [])
}

const createScreen = (isGrid: boolean) =>
  bindStyle(ext('ArticlesScreen'))<ScreenProps>(props => {
    const { shortcut, screenSettings = {} } = getRouteParams(props)
    const { listType, hasFeaturedItem } = screenSettings
    const content = useFilteredContent<Article>(props, source)
    const filterButton = useContentFilterButton(props, content.filters)
    const openArticle = useOpenArticle(content.list.items, shortcut)

    const Item = useMemo(() => (isGrid ? GridArticleView : layoutOf(listLayouts, listType)), [listType])
    const renderItem = useCallback(
      (article: Article) => <Item {...getItemProps(article)} onPress={openArticle} />,
      [Item, openArticle],
    )
    const renderFeaturedItem = useCallback(
      (article: Article) => <FeaturedArticleView {...getItemProps(article)} onPress={openArticle} />,
      [openArticle],
    )
    return (
      <Screen testID="screen.news">
        <FilteredContentList
          testID="news.list"
          {...{ content, renderItem, renderFeaturedItem, isGrid, hasFeaturedItem }}
          {...filterButton}
          noneText={t('noNewsFound')}
          noneFilteredText={t('noFilteredNewsFound')}
          style={props.style}
        />
      </Screen>
    )
  })

export const ArticlesScreen = createScreen(false)
export const GridArticlesScreen = createScreen(true)
