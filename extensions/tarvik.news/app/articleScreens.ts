// One chunk for the list and the article, because customers usually open both.
export { ArticleDetailsScreen, LargeArticleDetailsScreen } from './ArticleDetailsScreens'
export { ArticlesScreen, GridArticlesScreen } from './ArticlesScreen'
