/**
 * What drives the stand-ins: `dev.alert.press('OK')`, and `dev.reset()` before each test.
 * A service's control is there once the service is imported; `storage/dev.ts` shows how one is added.
 */
export interface Dev {
  /** The development server's address; the entry sets it. Without it no push messages come. */
  server?: string
  reset(): void
}

/** Start values that a test or a journey's init script leaves for the stand-ins; each `dev.ts` declares its own. */
export interface DevDevice {
  /** Asked for notifications, the customer has refused for good. */
  notifications?: 'blocked'
}

declare global {
  var dev: Dev
  var devDevice: DevDevice
}

type ControlName = Exclude<keyof Dev, 'reset' | 'server'>

const resets: (() => void)[] = []
globalThis.devDevice ??= {}
const startValues = { ...globalThis.devDevice }

const controls = {
  reset() {
    globalThis.devDevice = { ...startValues }
    for (const reset of resets) reset()
  },
} as Dev

globalThis.dev = controls

export { controls as dev }

/** Adds a service's control to `dev`; `start` makes its first state, and makes it anew at each reset. */
export function addControl<Name extends ControlName>(name: Name, start: () => Dev[Name]): Dev[Name] {
  const control = start()
  resets.push(() => {
    for (const key of Object.keys(control)) delete control[key as keyof typeof control]
    Object.defineProperties(control, Object.getOwnPropertyDescriptors(start()))
  })
  controls[name] = control
  return control
}

/** A record whose fields a test or a journey may replace at any time, through `devDevice`. */
export function withStartValues<T extends object>(real: T, startValues: () => Partial<T> | undefined): T {
  return new Proxy(real, {
    get(target, field) {
      const replaced = startValues()
      return Reflect.get(replaced && Object.hasOwn(replaced, field) ? replaced : target, field)
    },
  })
}
