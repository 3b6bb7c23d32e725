import { createExt } from '@app/framework'

export const ext = createExt('brivola.theme')

export const SELECT_THEME = ext('SELECT_THEME')
export const SET_APP_STYLE = ext('SET_APP_STYLE')
export const SET_THEME_RESOLVERS = ext('SET_THEME_RESOLVERS')
