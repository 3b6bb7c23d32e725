import type { App } from '../asking'
import type { World } from '../world'

export function content(_app: App, _world: World) {}
