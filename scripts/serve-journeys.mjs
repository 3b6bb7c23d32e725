// Serves the bundle that the browser journeys open.
import { join } from 'node:path'
import { root } from './install.mjs'
import { serveFolder } from './static-server.mjs'

await serveFolder(join(root, 'dist/journeys'), 4190)
