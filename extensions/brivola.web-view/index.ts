export { openURL } from './app/openURL'
