import { OPEN_EXTERNAL_BROWSER, openURL, openUrlInExternalBrowser } from './app/openURL'

export { middleware } from './app/openURL'
export { screens } from './app/screens'
export { brivola } from './app/texts'
export const actions = { openURL, openUrlInExternalBrowser, OPEN_EXTERNAL_BROWSER }
