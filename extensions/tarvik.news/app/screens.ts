import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

const articles = () => import('./articleScreens')

const list = loginRequired(lazyScreen(async () => ({ default: (await articles()).ArticlesScreen })))
const grid = loginRequired(lazyScreen(async () => ({ default: (await articles()).GridArticlesScreen })))
const article = loginRequired(lazyScreen(async () => ({ default: (await articles()).ArticleDetailsScreen })))
const largeArticle = loginRequired(lazyScreen(async () => ({ default: (await articles()).LargeArticleDetailsScreen })))

/** Configurations name a look, too; what it is like stands in the screen's settings. */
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
