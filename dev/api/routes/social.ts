import type { App } from '../asking'
import type { World } from '../world'

export function social(_app: App, _world: World) {}
