/*
 * Registers no routes; calling it has no effect.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function session(_app: App, _world: World) {}
