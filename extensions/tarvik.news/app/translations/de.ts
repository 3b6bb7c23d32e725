export const de = {
  upNext: 'NÄCHSTE',
  noNewsFound: 'Keine Nachrichten verfügbar',
  noFilteredNewsFound: 'Keine Nachrichten für diese Suchkriterien verfügbar',
}
