import type { App } from '../asking'
import type { World } from '../world'

export function media(_app: App, _world: World) {}
