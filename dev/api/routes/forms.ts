import type { App } from '../asking'
import type { World } from '../world'

export function forms(_app: App, _world: World) {}
