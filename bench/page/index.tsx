import { openList, scroll } from './lists'
import { readResources } from './resources'
import { drawRows } from './rows'
import { resolveTheme } from './theme'

/** What the run calls in the page. */
Object.assign(globalThis, { bench: { drawRows, openList, readResources, resolveTheme, scroll } })
