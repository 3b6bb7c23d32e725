// The location wrapper and the list screen are imported from their own files.

export { CATEGORIES_SCHEMA, IMAGE_ATTACHMENTS_SCHEMA, VIDEO_ATTACHMENTS_SCHEMA } from './app/names'
export {
  childCategories,
  clearScreenState,
  cmsCollection,
  getCategories,
  getLocationPermissionStatus,
  getScreenState,
  PermissionStatus,
  setScreenState,
  updateLocationPermission,
  updateSecondPromptStatus,
} from './app/state'
