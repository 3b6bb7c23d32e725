import type { App } from '../asking'
import type { World } from '../world'

export function receipts(_app: App, _world: World) {}
