/** Re-exported for the clients' folders. */
export { api, media, outside } from '@app/settings/build/addresses'
