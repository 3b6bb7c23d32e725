import type { Platform } from './dev'

export const platform: Platform = { os: 'android', version: 34, browser: true, tablet: false }
