import { randomId } from '@app/device/crypto'
import { addControl, dev } from '@app/device/dev'
import { checkNotifications } from '@app/device/permissions'
import { linksForRunningApp } from '@app/device/received-links/runningApp'
import { storage } from '@app/device/storage'
import { type Entry, waitForEntries } from './devService'
import { withRetriedDeletion } from './withRetriedDeletion'

export type RemoteMessage = {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: Record<string, string>
}

type Listen = (listener: (message: RemoteMessage) => void) => () => void

export type Push = {
  /** True if this build is configured for push messages. */
  isAvailable: boolean
  permission(): Promise<'authorized' | 'denied' | 'other'>
  isAutoInitEnabled(): boolean
  setAutoInitEnabled(on: boolean): Promise<void>
  /** Returns this device's token, which servers need to send messages to it. Rejects if the push service provides none. */
  token(): Promise<string>
  /** Calls the listener with each new token. */
  onToken(listener: (token: string) => void): () => void
  /** Deletes the token, so that this device gets no more messages. */
  deleteToken(): Promise<void>
  /** Deletes the old token if an earlier `deleteToken` has failed, even if that was before a restart. */
  retryDeletion(): Promise<void>
  /** Calls the listener with messages that arrive while the app is in the foreground. */
  onMessage: Listen
  /** Calls the listener when the customer taps a message while the app is running. */
  onOpened: Listen
  /** If the customer has started the app by tapping a message, returns that message, but only once. */
  initial(): Promise<RemoteMessage | null>
  /** Sets the number on the app's icon. */
  setBadge(count: number): Promise<void>
}

/**
 * Google Play services. Without them, Android phones get no push messages. The last three functions try to install or enable the
 * services, and return whether that has worked.
 */
export type PlayServices = {
  state(): Promise<{ status: number; isAvailable: boolean; hasResolution: boolean; isUserResolvableError: boolean }>
  makeAvailable(): Promise<boolean>
  resolve(): Promise<boolean>
  prompt(): Promise<boolean>
}

type How = 'foreground' | 'tap' | 'initial'

/**
 * For tests. While `fail` is true, the push service provides no token. While `hangs` is true, it doesn't respond when a token is
 * deleted. `playServices` is true if Google Play services are available.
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
  return { deliver, changeToken, fail: false, hangs: false, badge: 0, autoInit: false, playServices: true }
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

/** Connects to the development server, which sends the messages. Does nothing if `dev.server` isn't set. */
function start(): Promise<void> {
  if (!dev.server) return Promise.resolve()
  started ??= new Promise(resolve => void waitForEntries(readToken, onEntry, resolve))
  return started
}

/** Returns this browser's token. It is stored, so that it stays the same after a reload. */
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

const tokens = withRetriedDeletion({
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
