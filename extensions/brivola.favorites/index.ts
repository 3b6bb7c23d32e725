// For the framework

export { middleware, reducer } from './app/favorites'
export { appDidMount } from './app/start'
export { brivola } from './app/texts'

// For other extensions; button and list are imported from their own files.

export {
  deleteFavorite,
  fetchFavoritesData,
  getFavoriteCollection,
  getFavoriteItems,
  isFavoriteItem,
  isFavoritesSchema,
  saveFavorite,
} from './app/favorites'
