export const en = {
  noEntries: 'There is nothing here yet.',
  addEntry: 'Add',
  title: 'Title',
  text: 'Text',
  save: 'Save',
  titleMissing: 'Please enter a title.',
  entrySaved: 'Saved',
  notSavedTitle: 'Not saved',
  notSavedMessage: 'Please try again.',
}
