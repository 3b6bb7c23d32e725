// Bundled into one chunk, because customers open articles from the list.
export { ArticleDetailsScreen, LargeArticleDetailsScreen } from './ArticleDetailsScreens'
export { ArticlesScreen, GridArticlesScreen } from './ArticlesScreen'
