// One file for all: whoever reads the entries opens one, or writes his own.
export { default as CmsDetailsScreen } from './CmsDetailsScreen'
export { default as GenericListScreen } from './CmsListScreen'
export { CmsCreateScreen, CmsEditScreen } from './EntryFormScreens'
