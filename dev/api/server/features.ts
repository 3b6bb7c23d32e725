import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { App } from './asking'
import type { World } from './world'

interface Feature {
  /** Requests to the maker's API. */
  routes?(app: App, world: World): void
  /** Requests to any other host. */
  outsideRoutes?(app: App, world: World): void
}

const folder = join(__dirname, '../features')

/** Every file of `features/`, and the `routes.ts` of every folder there: nobody has to list them. */
export const features: Feature[] = readdirSync(folder, { withFileTypes: true })
  .filter(({ name }) => !name.includes('.test.'))
  .sort((a, b) => a.name.localeCompare(b.name))
  .map(entry => require(join(folder, entry.name, entry.isDirectory() ? 'routes' : '')))
