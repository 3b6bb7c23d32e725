import { createExt } from '@app/framework'
import { name } from '../package.json'

export const ext = createExt(name)

export const BANNER_SCHEMA = ext('BANNER_SCHEMA')
