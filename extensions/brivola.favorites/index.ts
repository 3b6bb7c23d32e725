// Button and list are imported from their own files.

export {
  deleteFavorite,
  fetchFavoritesData,
  getFavoriteCollection,
  getFavoriteItems,
  isFavoriteItem,
  isFavoritesSchema,
  saveFavorite,
} from './app/favorites'
