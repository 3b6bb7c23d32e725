import { getTheme } from './app/getTheme'

export const themes = { vethora: getTheme }
