export { getFontStyles, LINEHEIGHT_FACTOR } from './app/fonts/getFontStyles'
export { getTheme } from './app/getTheme'
