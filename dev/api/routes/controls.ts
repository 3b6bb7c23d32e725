/*
 * Registers no routes; it only fits the `Route` type.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function controls(_app: App, _world: World) {}
