import { createExt } from '@app/framework'

export const ext = createExt('tarvik.vrelmont')

export const BANNER_SCHEMA = ext('BANNER_SCHEMA')
