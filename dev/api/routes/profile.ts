/*
 * Registers no routes, and leaves app and world untouched.
 */
import type { App } from '../asking'
import type { World } from '../world'

export function profile(_app: App, _world: World) {}
