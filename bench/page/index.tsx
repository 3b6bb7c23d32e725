import { findList, openList, scroll } from './lists'
import { readResources } from './resources'
import { drawRows } from './rows'
import { openScreen } from './screens'
import { resolveTheme } from './theme'

/** Functions that the benchmark calls in the page. */
Object.assign(globalThis, { bench: { drawRows, findList, openList, openScreen, readResources, resolveTheme, scroll } })
