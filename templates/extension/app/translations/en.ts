export const en = {
  noEntries: 'There is nothing here yet.',
}
