/**
 * Controls the stand-ins, which replace the device's services in tests and during development: `dev.alert.press('OK')`. Call
 * `dev.reset()` before each test. Each service adds its own control when it is imported. See `storage/dev.ts` for an example.
 */
export interface Dev {
  /** Address of the development server. The app's entry file sets it. Without it, no push messages arrive. */
  server?: string
  reset(): void
}

/**
 * Initial values for the stand-ins. Unit tests set them, and browser journeys before the page loads. Each `dev.ts` declares its
 * own values.
 */
export interface DevDevice {
  /** If "blocked", the customer has permanently refused notifications. */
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

/** Adds a service's control to `dev`. `start` returns its initial state, and is called again on each reset. */
export function addControl<Name extends ControlName>(name: Name, start: () => Dev[Name]): Dev[Name] {
  const control = start()
  resets.push(() => {
    for (const key of Object.keys(control)) delete control[key as keyof typeof control]
    Object.defineProperties(control, Object.getOwnPropertyDescriptors(start()))
  })
  controls[name] = control
  return control
}

/** Returns the record `real`. In tests and journeys, `devDevice` can override single fields of it at any time. */
export function withStartValues<T extends object>(real: T, startValues: () => Partial<T> | undefined): T {
  return new Proxy(real, {
    get(target, field) {
      const replaced = startValues()
      return Reflect.get(replaced && Object.hasOwn(replaced, field) ? replaced : target, field)
    },
  })
}
