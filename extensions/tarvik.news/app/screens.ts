import { lazyScreen } from '@app/framework'

const articles = () => import('./articleScreens')

const list = lazyScreen(async () => ({ default: (await articles()).ArticlesScreen }))
const grid = lazyScreen(async () => ({ default: (await articles()).GridArticlesScreen }))
const article = lazyScreen(async () => ({ default: (await articles()).ArticleDetailsScreen }))
const largeArticle = lazyScreen(async () => ({ default: (await articles()).LargeArticleDetailsScreen }))

/** Screens by their names in clients' configurations. Many names share a screen, whose layout depends on the settings. */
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
