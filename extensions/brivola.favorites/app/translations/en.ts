export const en = {
  noFavoritesMessage: 'This screen will list your favorites once you add them.',
  accessibility: { mark: 'Add to favorites', unmark: 'Remove from favorites' },
}
