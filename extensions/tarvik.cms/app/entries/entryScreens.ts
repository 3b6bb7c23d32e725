// These screens are loaded together, because customers open and write entries from the list.
export { default as CmsDetailsScreen } from './CmsDetailsScreen'
export { CmsCreateScreen, CmsEditScreen } from './EntryFormScreens'
export { default as GenericListScreen } from './EntryListScreen'
