/**
 * Controls the stand-ins: `dev.alert.press('OK')`. Call `dev.reset()` before each test. Each control is added when its service is
 * imported. See `storage/dev.ts` for an example.
 */
export interface Dev {
  /** Address of the development server, set by the app's entry. Without it, no push messages arrive. */
  server?: string
  reset(): void
}

/** Initial values for the stand-ins, set by tests and by the init scripts of browser journeys. Each `dev.ts` declares its own. */
export interface DevDevice {
  /** The customer has permanently refused notifications. */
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

/** Adds a service's control to `dev`. `start` creates its initial state, also on each reset. */
export function addControl<Name extends ControlName>(name: Name, start: () => Dev[Name]): Dev[Name] {
  const control = start()
  resets.push(() => {
    for (const key of Object.keys(control)) delete control[key as keyof typeof control]
    Object.defineProperties(control, Object.getOwnPropertyDescriptors(start()))
  })
  controls[name] = control
  return control
}

/** Wraps a record so that tests and journeys can override its fields at any time, through `devDevice`. */
export function withStartValues<T extends object>(real: T, startValues: () => Partial<T> | undefined): T {
  return new Proxy(real, {
    get(target, field) {
      const replaced = startValues()
      return Reflect.get(replaced && Object.hasOwn(replaced, field) ? replaced : target, field)
    },
  })
}
