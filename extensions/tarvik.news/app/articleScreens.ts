// One file for all: whoever reads the list opens an article.
export { ArticleDetailsScreen, LargeArticleDetailsScreen } from './ArticleDetailsScreens'
export { ArticlesScreen, GridArticlesScreen } from './ArticlesScreen'
