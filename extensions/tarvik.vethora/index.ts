import { getTheme } from './app/getTheme'

export const themes = { vethora: getTheme }

export { getFontStyles, LINEHEIGHT_FACTOR } from './app/fonts/getFontStyles'
export { getTheme }
