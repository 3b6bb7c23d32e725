import { lazyScreen } from '@app/framework'

const articles = () => import('./articleScreens')

const list = lazyScreen(async () => ({ default: (await articles()).ArticlesScreen }))
const grid = lazyScreen(async () => ({ default: (await articles()).GridArticlesScreen }))
const article = lazyScreen(async () => ({ default: (await articles()).ArticleDetailsScreen }))
const largeArticle = lazyScreen(async () => ({ default: (await articles()).LargeArticleDetailsScreen }))

/** Configurations have a screen name for each layout, but it is the screen's settings that determine the layout. */
export const screens = {
  ArticlesScreen: grid,
  GridArticlesScreen: grid,
  FixedGridArticlesScreen: grid,
  CompactListArticlesScreen: list,
  FeaturedCompactListArticlesScreen: list,
  LargeListArticlesScreen: list,
  MediumListArticlesScreen: list,
  FeaturedMediumListArticlesScreen: list,
  TileListArticlesScreen: list,
  ArticleDetailsScreen: largeArticle,
  LargeArticleDetailsScreen: largeArticle,
  SolidNavbarMediumArticleDetailsScreen: article,
  SolidNavbarLargeArticleDetailsScreen: largeArticle,
  ClearNavbarMediumArticleDetailsScreen: article,
}
