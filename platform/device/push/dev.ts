import { randomId } from '@app/device/crypto'
import { addControl, dev } from '@app/device/dev'
import { checkNotifications } from '@app/device/permissions'
import { linksForRunningApp } from '@app/device/received-links/runningApp'
import { storage } from '@app/device/storage'
import { type Entry, waitForEntries } from './devService'
import { sureDeletion } from './sureDeletion'

export type RemoteMessage = {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: Record<string, string>
}

type Listen = (listener: (message: RemoteMessage) => void) => () => void

export type Push = {
  /** Whether the build has an account for push messages. */
  isAvailable: boolean
  permission(): Promise<'authorized' | 'denied' | 'other'>
  isAutoInitEnabled(): boolean
  setAutoInitEnabled(on: boolean): Promise<void>
  /** Names this device to whoever sends messages. Rejects when the service gives none. */
  token(): Promise<string>
  /** The token when the service has changed it, or has been late with the first one. */
  onToken(listener: (token: string) => void): () => void
  /** Where that fails, `token` deletes it before it gives another one. */
  deleteToken(): Promise<void>
  /** Deletes what an earlier run could not. */
  deleteLeftOver(): Promise<void>
  /** Messages that come while the app is in front. */
  onMessage: Listen
  /** Messages tapped while the app ran. */
  onOpened: Listen
  /** The message that was tapped and so started the app; once, also when the app's scripts start anew. */
  initial(): Promise<RemoteMessage | null>
  /** The number at the app's icon. */
  setBadge(count: number): Promise<void>
}

/** Android's services of its maker, which push messages need; each step answers whether it helped. */
export type PlayServices = {
  state(): Promise<{ status: number; isAvailable: boolean; hasResolution: boolean; isUserResolvableError: boolean }>
  makeAvailable(): Promise<boolean>
  resolve(): Promise<boolean>
  prompt(): Promise<boolean>
}

type How = 'foreground' | 'tap' | 'initial'

/** With `fail` the service gives no token, with `hangs` it no longer answers when it shall take one back. `playServices`: whether Android's services are there. */
type PushControl = {
  deliver(message: RemoteMessage, how: How): void
  changeToken(token: string): void
  fail: boolean
  hangs: boolean
  badge: number
  autoInit: boolean
  playServices: boolean
}

declare module '@app/device/dev' {
  interface Dev {
    push: PushControl
  }
}

const tokenKey = 'dev.push'
const listeners = { foreground: new Set<(message: RemoteMessage) => void>(), tap: new Set<(message: RemoteMessage) => void>() }
const tokenListeners = new Set<(token: string) => void>()
let startMessage: RemoteMessage | null = null

const control = addControl('push', () => {
  startMessage = null
  return { deliver, changeToken, fail: false, hangs: false, badge: 0, autoInit: true, playServices: true }
})

async function changeToken(token: string) {
  await storage.setItem(tokenKey, token)
  for (const listener of [...tokenListeners]) listener(token)
}

function deliver(message: RemoteMessage, how: How) {
  if (how === 'initial') startMessage = message
  else for (const listener of [...listeners[how]]) listener(message)
}

function onEntry(entry: Entry) {
  if (entry.how === 'link') linksForRunningApp.open(entry.url)
  else deliver(entry.message, entry.how)
}

let started: Promise<void> | undefined

/** From the first listener on, messages come from the development server, where the entry has named one. */
function start(): Promise<void> {
  if (!dev.server) return Promise.resolve()
  started ??= new Promise(resolve => void waitForEntries(readToken, onEntry, resolve))
  return started
}

/** One token a browser, which outlives a reload. */
async function readToken(): Promise<string> {
  const stored = await storage.getItem(tokenKey)
  if (stored) return stored
  const token = `dev-${randomId()}`
  await storage.setItem(tokenKey, token)
  return token
}

const listen = (how: 'foreground' | 'tap') => (listener: (message: RemoteMessage) => void) => {
  listeners[how].add(listener)
  void start()
  return () => void listeners[how].delete(listener)
}

const tokens = sureDeletion({
  async token() {
    if (control.fail) throw new Error('The push service gives no token')
    return readToken()
  },
  deleteToken: () => (control.hangs ? new Promise(() => {}) : storage.removeItem(tokenKey)),
  onToken(listener) {
    tokenListeners.add(listener)
    return () => void tokenListeners.delete(listener)
  },
})

export const push: Push = {
  ...tokens,
  isAvailable: true,
  async permission() {
    const { status } = await checkNotifications()
    if (status === 'granted') return 'authorized'
    return status === 'blocked' ? 'denied' : 'other'
  },
  isAutoInitEnabled: () => control.autoInit,
  async setAutoInitEnabled(on) {
    control.autoInit = on
  },
  onMessage: listen('foreground'),
  onOpened: listen('tap'),
  async initial() {
    await start()
    const message = startMessage
    startMessage = null
    return message
  },
  async setBadge(count) {
    control.badge = count
  },
}

export const playServices: PlayServices = {
  state: async () => ({
    status: control.playServices ? 0 : 1,
    isAvailable: control.playServices,
    hasResolution: false,
    isUserResolvableError: false,
  }),
  makeAvailable: async () => control.playServices,
  resolve: async () => control.playServices,
  prompt: async () => control.playServices,
}
