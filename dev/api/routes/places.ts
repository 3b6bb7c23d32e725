/*
 * Registers no routes; it merely fills its place in `apiRoutes`.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function places(_app: App, _world: World) {}
