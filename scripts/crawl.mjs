// npm run crawl [-- -g "classic, mila"]: presses every button, for all clients and customers of e2e/crawler.ts or the given ones.
import { join } from 'node:path'
import { installMissing, provideChromium, root } from './install.mjs'
import { serveFolder } from './static-server.mjs'

await installMissing()
provideChromium()
const { buildForJourneys } = await import('./journeys-bundle.mjs')
const { run } = await import('./steps.mjs')
if ((await buildForJourneys()).failed) process.exit(1)
const server = await serveFolder(join(root, 'dist/journeys'))
const env = { JOURNEYS_URL: `http://localhost:${server.address().port}` }
const args = ['test', '--config', 'e2e/crawler.config.ts', ...process.argv.slice(2)]
const { ok } = await run('@playwright/test/cli.js', args, { env, show: true })
process.exit(ok ? 0 : 1)
