import { createExt } from '@app/framework'
import { name } from '../package.json'

export const ext = createExt(name)

export const SET_LOCALE = ext('SET_LOCALE')
