import type { App } from '../asking'
import type { World } from '../world'

export function outside(_app: App, _world: World) {}
