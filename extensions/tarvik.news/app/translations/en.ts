export const en = {
  upNext: 'UP NEXT',
  noNewsFound: 'No news available',
  noFilteredNewsFound: 'No news available that match your search',
}
