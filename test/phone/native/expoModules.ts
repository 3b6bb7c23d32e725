import type { Report } from '../types'
import type { Definition, ExpoModules } from './expoDefinitions'
import type { Answers } from './modules'
import type { Run } from './run'

type Listener = (...values: unknown[]) => void

class EventEmitter {
  listeners?: Record<string, Listener[]>
  addListener(name: string, listener: Listener) {
    this.listeners ??= {}
    this.listeners[name] = [...(this.listeners[name] ?? []), listener]
    return { remove: () => this.removeListener(name, listener) }
  }
  removeListener(name: string, listener: Listener) {
    if (this.listeners?.[name]) this.listeners[name] = this.listeners[name].filter(one => one !== listener)
  }
  removeAllListeners(name: string) {
    if (this.listeners) delete this.listeners[name]
  }
  emit(name: string, ...values: unknown[]) {
    for (const listener of this.listeners?.[name] ?? []) listener.apply(this, values)
  }
  listenerCount(name: string) {
    return this.listeners?.[name]?.length ?? 0
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

/** Makes `globalThis.expo`, with the modules, classes and views that Expo's packages define for this platform. */
export function makeExpo(declared: ExpoModules, answers: Answers, report: Report, run: Run, reload: (reason: unknown) => void) {
  function define(target: object, part: Definition, fake: Record<string, any>, label: string) {
    const add = (name: string, what: PropertyDescriptor) =>
      Object.defineProperty(target, name, { ...what, configurable: true, enumerable: true })
    const answerOf = (name: string) => fake[name] ?? (() => report('unanswered', `${label}.${name}`))
    for (const name of part.functions) add(name, { value: answerOf(name), writable: true })
    for (const name of part.async) {
      async function value(this: unknown, ...values: unknown[]) {
        return answerOf(name).apply(this, values)
      }
      add(name, { value: run.bind(value), writable: true })
    }
    for (const name of [...part.constants, ...part.properties]) {
      const own = Object.getOwnPropertyDescriptor(fake, name)
      add(name, own?.get ? own : { get: () => fake[name] ?? null, set() {} })
    }
  }

  function makeClass(definition: Definition, fake: Record<string, any>, label: string) {
    class Class extends SharedObject {
      constructor(...values: unknown[]) {
        super()
        fake.construct?.apply(this, values)
      }
    }
    define(Class.prototype, definition, fake, label)
    for (const name of definition.statics) Object.assign(Class, { [name]: fake[name] ?? (() => undefined) })
    return Class
  }

  const modules: Record<string, NativeModule & Record<string, any>> = {}
  for (const [name, definition] of Object.entries(declared)) {
    const fake = answers[name] ?? {}
    const module: NativeModule & Record<string, any> = new NativeModule()
    // Adds constants whose names are only known at run time.
    for (const [key, value] of Object.entries(fake)) if (typeof value !== 'function') module[key] = value
    define(module, definition, fake, name)
    for (const [className, inner] of Object.entries(definition.classes)) {
      module[className] = makeClass(inner, fake[className] ?? {}, `${name}.${className}`)
    }
    modules[name] = module
  }

  const random = (from: string) => from.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16))
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules,
    uuidv4: () => random('xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'),
    uuidv5: () => '5e1f0c1e-4d5a-5b1b-9c59-0d0a7ac0ffee',
    reloadAppAsync: async (reason: unknown) => reload(reason),
    getViewConfig(moduleName: string, viewName?: string) {
      const views = declared[moduleName]?.views ?? {}
      const view = viewName ? views[viewName] : Object.values(views)[0]
      if (!view) return null
      const events = view.events.map(name => [`top${name[2].toUpperCase()}${name.slice(3)}`, { registrationName: name }])
      return {
        validAttributes: Object.fromEntries(view.props.map(name => [name, true])),
        directEventTypes: Object.fromEntries(events),
      }
    },
  }
}
