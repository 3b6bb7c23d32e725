/*
 * Registers no routes; `apiRoutes` lists it like the others.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function points(_app: App, _world: World) {}
