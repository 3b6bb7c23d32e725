import type { Account } from '../accounts'
import type { App } from '../asking'
import type { PushMessage } from '../push'
import type { World } from '../world'

export function inbox(_app: App, _world: World) {}

/** Puts a pushed message into the inbox of one account, or of all. */
export function fileMessage(_world: World, _message: PushMessage, _account?: Account) {}
