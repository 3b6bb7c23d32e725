import type { Platform } from './types'

export const platform: Platform = { os: 'android', version: 34, browser: true, tablet: false }
