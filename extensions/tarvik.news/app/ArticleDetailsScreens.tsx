import { bindStyle, Caption, EmptyStateView, Icon, Screen, ScrollView, Tile, Title, TouchableOpacity, View } from '@app/kit'
import { PageTitle } from 'brivola.application/app/PageTitle'
import { useDetailsHeader } from 'brivola.cms/app/details/useDetailsHeader'
import { TextsOnPicture } from 'brivola.cms/app/lists/ContentItem'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import type { ComponentType } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { AuthorAndTime } from './ArticleViews'
import { ext } from './names'
import type { Article } from './state'
import { t } from './texts'

interface ArticleParams {
  article?: Article
  nextArticle?: Article
  /** Opens another article. Passed by the list, which knows the order of the articles. */
  openArticle?: (article: Article) => void
}

interface NextArticleProps {
  title?: string | null
  imageUrl?: string | null
  openArticle: () => void
}

export const NextArticle = ({ title, imageUrl, openArticle }: NextArticleProps) => (
  <TouchableOpacity accessibilityRole="button" testID="news.next" onPress={openArticle}>
    <TextsOnPicture size="large-ultra-wide" imageUrl={imageUrl} style={wholePicture}>
      <Caption styleName="bold-font">{t('upNext')}</Caption>
      <Title numberOfLines={2}>{title}</Title>
    </TextsOnPicture>
  </TouchableOpacity>
)

const wholePicture = { flex: 1, justifyContent: 'space-between' }

type Lead = ComponentType<{ article: Article }>

const Heading: Lead = ({ article }) => (
  <>
    <PageTitle styleName="md-gutter-bottom">{article.title}</PageTitle>
    <AuthorAndTime author={article.newsAuthor} date={article.timeUpdated} />
  </>
)

const PictureAndText: Lead = ({ article }) => (
  <>
    {article.image?.url ? <FastImage styleName="large" source={{ uri: article.image.url }} /> : null}
    <Tile styleName="text-centric md-gutter solid">
      <Heading article={article} />
    </Tile>
  </>
)

const aboveArrow = { paddingBottom: 44 }

const TextOnPicture: Lead = ({ article }) => (
  <TextsOnPicture size="large-portrait" imageUrl={article.image?.url} tile="text-centric" style={aboveArrow}>
    <Heading article={article} />
    <Icon name="down-arrow" styleName="scroll-indicator" />
  </TextsOnPicture>
)

const createScreen = (Lead: Lead) =>
  bindStyle(ext('ArticleDetailsScreen'))<ScreenProps<ArticleParams>>(props => {
    const { article, nextArticle, openArticle } = getRouteParams(props)
    const { id, title, link, image } = article ?? {}
    const onScroll = useDetailsHeader(props, { id, title: title ?? '', url: link, hasImage: Boolean(image?.url) })
    if (!article) return <EmptyStateView icon="error" message={t('noNewsFound')} />
    return (
      <Screen testID="screen.article">
        {/* The key resets the scroll position when the next article opens. */}
        <ScrollView key={article.id} onScroll={onScroll} scrollEventThrottle={16}>
          <Lead article={article} />
          <View styleName="solid">
            {article.body ? <VrelHtml html={article.body} /> : null}
            {nextArticle && openArticle && (
              <NextArticle
                title={nextArticle.title}
                imageUrl={nextArticle.image?.url}
                openArticle={() => openArticle(nextArticle)}
              />
            )}
          </View>
        </ScrollView>
      </Screen>
    )
  })

export const ArticleDetailsScreen = createScreen(PictureAndText)
export const LargeArticleDetailsScreen = createScreen(TextOnPicture)
