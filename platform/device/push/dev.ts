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
  /** True if the build has an account for push messages. */
  isAvailable: boolean
  permission(): Promise<'authorized' | 'denied' | 'other'>
  isAutoInitEnabled(): boolean
  setAutoInitEnabled(on: boolean): Promise<void>
  /** Identifies this device to senders of messages. Rejects if the service provides no token. */
  token(): Promise<string>
  /** Called when the service has changed the token, or provides the first one late. */
  onToken(listener: (token: string) => void): () => void
  /** If this fails, `token` deletes the old token before it requests a new one. */
  deleteToken(): Promise<void>
  /** Deletes a token that an earlier run couldn't delete. */
  deleteLeftOver(): Promise<void>
  /** Messages received while the app is in the foreground. */
  onMessage: Listen
  /** Messages tapped while the app was running. */
  onOpened: Listen
  /** Returns the message whose tap has started the app. Only once, even if the JavaScript restarts. */
  initial(): Promise<RemoteMessage | null>
  /** Sets the number on the app's icon. */
  setBadge(count: number): Promise<void>
}

/** Google Play services, which push messages need on Android. Each step returns whether it has helped. */
export type PlayServices = {
  state(): Promise<{ status: number; isAvailable: boolean; hasResolution: boolean; isUserResolvableError: boolean }>
  makeAvailable(): Promise<boolean>
  resolve(): Promise<boolean>
  prompt(): Promise<boolean>
}

type How = 'foreground' | 'tap' | 'initial'

/**
 * If `fail` is true, the service provides no token. If `hangs` is true, it doesn't answer when a token is deleted. `playServices`
 * tells whether Google Play services are available.
 */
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

/** Starts with the first listener. Messages come from the development server, if the app's entry has set its address. */
function start(): Promise<void> {
  if (!dev.server) return Promise.resolve()
  started ??= new Promise(resolve => void waitForEntries(readToken, onEntry, resolve))
  return started
}

/** Returns this browser's token, which survives reloads. */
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
    if (control.fail) throw new Error('The push service provides no token')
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
