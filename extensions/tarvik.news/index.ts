// What other extensions may use.
export { NextArticle } from './app/ArticleDetailsScreens'
export { FeaturedArticleView, GridArticleView, ListArticleView } from './app/ArticleViews'
