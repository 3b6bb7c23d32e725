/**
 * Controls the mocks that replace the device's services in tests and during development: `dev.alert.press('OK')`. Call
 * `dev.reset()` before each test. Each service adds its member when it is imported. See `storage/dev.ts` for an example.
 */
export interface Dev {
  /** Address of the development server. The app's entry file sets it. Without it, no push messages arrive. */
  server?: string
  reset(): void
}

/**
 * Replaces data about the device in tests, such as `{ platform: { os: 'ios' } }`. Some services declare further members in their
 * `dev.ts`.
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
const initialDevice = { ...globalThis.devDevice }

const controls = {
  reset() {
    globalThis.devDevice = { ...initialDevice }
    for (const reset of resets) reset()
  },
} as Dev

globalThis.dev = controls

export { controls as dev }

/**
 * Adds an object to `dev`, with which tests control the mock of a service. `create` returns the object in its initial state. It
 * is called again on each reset.
 */
export function addControl<Name extends ControlName>(name: Name, create: () => Dev[Name]): Dev[Name] {
  const control = create()
  resets.push(() => {
    for (const key of Object.keys(control)) delete control[key as keyof typeof control]
    Object.defineProperties(control, Object.getOwnPropertyDescriptors(create()))
  })
  controls[name] = control
  return control
}

/** Returns an object that reads each field from `readOverrides`, or else from `real`. */
export function withOverrides<T extends object>(real: T, readOverrides: () => Partial<T> | undefined): T {
  return new Proxy(real, {
    get(target, field) {
      const overrides = readOverrides()
      return Reflect.get(overrides && Object.hasOwn(overrides, field) ? overrides : target, field)
    },
  })
}
