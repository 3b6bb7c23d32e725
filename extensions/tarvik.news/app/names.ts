import { createExt } from '@app/framework'
import { name } from '../package.json'

/** Prefixes a local name with this extension's id. */
export const ext = createExt(name)

export const NEWS_SCHEME = ext('articles')
