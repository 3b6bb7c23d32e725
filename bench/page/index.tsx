import { readResources } from './resources'
import { drawRows } from './rows'
import { scrollCards } from './scrolling'
import { resolveTheme } from './theme'

/** What the run calls in the page. */
Object.assign(globalThis, { bench: { drawRows, readResources, resolveTheme, scrollCards } })
