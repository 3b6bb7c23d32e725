import { readResources } from './resources'
import { drawRows } from './rows'

/** What the run calls in the page. */
Object.assign(globalThis, { bench: { drawRows, readResources } })
