/*
 * Registers no routes; it only has the shape `apiRoutes` expects.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function configuration(_app: App, _world: World) {}
