import type { App } from '../asking'
import type { World } from '../world'

export function clientSettings(_app: App, _world: World) {}
