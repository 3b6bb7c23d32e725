import { performance as load } from 'node:perf_hooks'
import { Script } from 'node:vm'
import type { Screen } from '../screen/screen'
import type { Device, Report } from '../types'
import { makeAnimated } from './animated'
import { expoAnswers } from './answers/expo'
import { reactNativeAnswers } from './answers/reactNative'
import type { Declared } from './declared'
import { makeExpo } from './expoModules'
import { makeModules } from './modules'
import { Run } from './run'

/** The global names that exist on phones. All other globals of Node are removed before the bundle runs. */
const ofTheEngine = new Set(
  `Object Function Array Number parseFloat parseInt Infinity NaN undefined Boolean String Symbol Date Promise RegExp Error AggregateError
  EvalError RangeError ReferenceError SyntaxError TypeError URIError globalThis JSON Math Intl ArrayBuffer Uint8Array Int8Array Uint16Array
  Int16Array Uint32Array Int32Array Float32Array Float64Array Uint8ClampedArray BigUint64Array BigInt64Array DataView Map BigInt Set WeakMap
  WeakSet WeakRef Proxy Reflect decodeURI decodeURIComponent encodeURI encodeURIComponent escape unescape eval isFinite isNaN console
  TextEncoder atob btoa`.split(/\s+/),
)
const intlOfTheEngine = new Set(['Collator', 'NumberFormat', 'DateTimeFormat', 'getCanonicalLocales'])
/** Methods that Node has, but that phones may lack. `core-js-compat` lists what their engine supports. */
const missingMethods: [object, string[]][] = [
  [Array.prototype, ['toReversed', 'toSorted', 'toSpliced']],
  [Object.getPrototypeOf(Int8Array.prototype), ['toReversed', 'toSorted', 'with']],
  [Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']],
  [Intl.NumberFormat.prototype, ['formatRange', 'formatRangeToParts']],
]

/** After this time without activity, animations have ended, and the app accepts another tap. */
const SETTLED_AFTER_MS = 420
const CHECK_EVERY_MS = 60
const SETTLE_TIMEOUT_MS = 6000

// Saved before the bundle replaces the global functions, such as `setTimeout`.
const node = { setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask, performance, process }

export type Guard = <Result>(work: () => Result, where: string) => Result | undefined
export type Emit = (event: string, ...values: unknown[]) => void

export interface Phone {
  start(code: string): void
  /** Ends the app in the middle of its work, as the system may do, and starts it again. */
  startAgain(): void
  /** Closes the app's window and its dialogs, and opens a new window, as Android may do. The scripts keep running. */
  renewWindow(): Promise<void>
  emit: Emit
  /** Puts the app in the background or back in front, and tells it so. */
  enter(state: Device['state']): void
  /** Sends an event from one of Expo's modules. */
  emitOf(module: string, event: string, value: unknown): void
  /** Returns whether the app listens to an event of one of Expo's modules. */
  hearsOf(module: string, event: string): boolean
  wait(ms: number): Promise<void>
  /** Waits until no request is in flight and the app has been almost idle for a while. */
  settle(): Promise<void>
}

/** The amount of code that ran before the first text appeared. */
export interface Start {
  modules: number
  kib: number
}

interface Parts {
  started(start: Start): void
  declared: Declared
  device: Device
  screen: Screen
  report: Report
}

/** Turns this process into the environment that React Native's scripts have on a phone: globals, timers and native modules. */
export function becomePhone({ declared, device, screen, report, started }: Parts): Phone {
  const callable = new Map<string, () => any>()
  const timers = new Map<number, () => void>()
  let lastTimer = 0
  let bundle = ''
  /** React Native's number for the app's root view. */
  let rootTag = 1

  /** Reports exceptions that reach the native side, because they crash a release build. */
  const guard: Guard = (work, where) => {
    try {
      return work()
    } catch (error) {
      report('crash', `${where}: ${(error as Error)?.stack ?? error}`)
      return undefined
    }
  }
  const emit: Emit = (event, ...values) =>
    void guard(
      () =>
        callable
          .get('RCTDeviceEventEmitter')?.()
          .emit(event, ...values),
      event,
    )

  /**
   * The timers that were due in the background. Android calls them when the customer comes back. On iPhones, timers go on for some
   * seconds.
   */
  const postponed = new Map<number, () => void>()
  const timer =
    (start: (run: () => void, delay: number) => any, stop: (handle: any) => void, repeats = false) =>
    (callback: (...values: unknown[]) => void, delay = 0, ...values: unknown[]) => {
      const id = ++lastTimer
      const handle = start(() => {
        if (!repeats) timers.delete(id)
        const call = () => guard(() => callback(...values), 'timer')
        if (device.platform === 'android' && device.state === 'background') postponed.set(id, call)
        else call()
      }, delay)
      timers.set(id, () => stop(handle))
      return id
    }
  const clear = (id: number) => {
    timers.get(id)?.()
    timers.delete(id)
    postponed.delete(id)
  }
  const wait = (ms: number) => new Promise<void>(resolve => node.setTimeout(resolve, ms))
  const once = timer(node.setTimeout, node.clearTimeout)

  function enter(state: Device['state']) {
    device.state = state
    emit('appStateDidChange', { app_state: state })
    if (state === 'background') return
    for (const [id, call] of postponed) if (postponed.delete(id)) call()
  }

  const surroundings = { device, emit, enter, guard, report, screen }
  const animated = makeAnimated(surroundings)
  const modules = {
    ...reactNativeAnswers(surroundings, declared.flags),
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
  }
  const expoModules = expoAnswers(surroundings)
  let expo: ReturnType<typeof makeExpo>
  let run = new Run()

  function reload(reason: unknown) {
    if (device.state === 'background') throw new Error('The current activity is no longer available')
    report('reload', String(reason ?? ''))
    node.setTimeout(start, 300)
  }

  function prepare() {
    run.isOver = true
    run = new Run()
    for (const id of timers.keys()) clear(id)
    postponed.clear()
    callable.clear()
    screen.clear()
    for (const name of Object.getOwnPropertyNames(globalThis))
      if (!ofTheEngine.has(name)) Reflect.deleteProperty(globalThis, name)
    for (const name of Object.getOwnPropertyNames(Intl)) if (!intlOfTheEngine.has(name)) Reflect.deleteProperty(Intl, name)
    for (const [prototype, names] of missingMethods) for (const name of names) Reflect.deleteProperty(prototype, name)
    expo = makeExpo(declared.expo, expoModules, report, run, reload)
    Object.assign(globalThis, {
      global: globalThis,
      RN$Bridgeless: true,
      RN$useAlwaysAvailableJSErrorHandling: false,
      RN$registerCallableModule: (name: string, make: () => any) => callable.set(name, make),
      RN$handleException(error: Error, isFatal: boolean) {
        if (isFatal || !/^console.error/.test(error?.message)) report(isFatal ? 'crash' : 'error', String(error?.stack ?? error))
        return true
      },
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({ bubblingEventTypes: {}, directEventTypes: {} }),
      __nativeComponentRegistry__hasComponent: () => true,
      HermesInternal: {
        hasPromise: () => true,
        enablePromiseRejectionTracker() {},
        getRuntimeProperties: () => ({ 'OSS Release Version': 'for RN', Build: 'Release' }),
      },
      nativePerformanceNow: () => node.performance.now(),
      nativeLoggingHook: (text: string, level: number) => report(['debug', 'log', 'warning', 'error'][level] ?? 'log', text),
      nativeFabricUIManager: screen.renderer,
      nativeModuleProxy: makeModules(declared, modules, device, report, run),
      expo,
      setTimeout: once,
      setInterval: timer(node.setInterval, node.clearInterval, true),
      requestAnimationFrame: (callback: (now: number) => void) => once(() => callback(node.performance.now()), 16),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
      // With a global `jest`, Reanimated and its worklets run on this thread, as in tests.
      jest: {},
      countModule: (module: () => unknown) => run.count(module),
    })
    screen.onFirstText = () => started({ modules: run.modules, kib: Math.round(run.bytes / 1024) })
  }

  function start() {
    prepare()
    guard(() => new Script(bundle, { filename: 'main.js' }).runInThisContext(), 'bundle')
    report('started', '')
    open()
  }

  function open() {
    const app = { rootTag, initialProps: {}, fabric: true }
    guard(() => (globalThis as any).RN$AppRegistry.runApplication('main', app, 0), 'start')
  }

  node.process.on('unhandledRejection', error => {
    const stack = String((error as Error)?.stack ?? error)
    // Ignores errors of Node's own `fetch`, which the app doesn't use.
    if (!stack.includes('node:internal/deps/undici')) report('rejection', stack)
  })
  node.process.on('uncaughtException', error => report('crash', String(error?.stack ?? error)))
  return {
    start(code) {
      bundle = code
      start()
    },
    startAgain: start,
    async renewWindow() {
      enter('background')
      guard(() => (globalThis as any).RN$stopSurface(rootTag), 'end of the window')
      for (const { dismiss } of device.dialogs.splice(0)) dismiss?.()
      await wait(100)
      // React Native numbers its root views 1, 11, 21 and so on.
      rootTag += 10
      open()
      await wait(100)
      enter('active')
    },
    emit,
    enter,
    emitOf: (module, event, value) => void guard(() => expo.modules[module].emit(event, value), event),
    hearsOf: (module, event) => expo.modules[module].listenerCount(event) > 0,
    wait,
    async settle() {
      let idleMs = 0
      for (let left = SETTLE_TIMEOUT_MS; left > 0 && idleMs < SETTLED_AFTER_MS; left -= CHECK_EVERY_MS) {
        const before = load.eventLoopUtilization()
        await wait(CHECK_EVERY_MS)
        const isIdle = load.eventLoopUtilization(before).utilization < 0.2
        idleMs = isIdle && !device.requests ? idleMs + CHECK_EVERY_MS : 0
      }
    },
  }
}
