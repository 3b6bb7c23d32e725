import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { App } from './request'
import type { World } from './world'

interface Feature {
  /** Adds the routes of the app's API. */
  routes?(app: App, world: World): void
  /** Adds routes that simulate other servers. */
  outsideRoutes?(app: App, world: World): void
}

const folder = join(__dirname, '../features')

/** Finds features automatically: every file in `features/`, and `routes.ts` in every folder. */
export const features: Feature[] = readdirSync(folder, { withFileTypes: true })
  .filter(({ name }) => !name.includes('.test.'))
  .sort((a, b) => a.name.localeCompare(b.name))
  .map(entry => require(join(folder, entry.name, entry.isDirectory() ? 'routes' : '')))
