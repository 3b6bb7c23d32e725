/** For clients' folders. */
export { api, media, outside } from '@app/settings/build/addresses'
