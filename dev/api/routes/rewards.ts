/*
 * Registers no routes; it takes its parameters only to fit `Route`.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function rewards(_app: App, _world: World) {}
