import { createExt } from '@app/framework'

export const ext = createExt('brivola.i18n')

export const SET_LOCALE = ext('SET_LOCALE')
