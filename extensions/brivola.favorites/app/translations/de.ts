export const de = {
  noFavoritesMessage: 'Hier werden die Favoriten aufgelistet sobald diese verfügbar sind.',
  accessibility: { mark: 'Zu den Favoriten hinzufügen', unmark: 'Aus den Favoriten entfernen' },
}
