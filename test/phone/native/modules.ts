import type { Device, Report } from '../types'
import type { Declared, NativeType } from './declared'
import type { Run } from './run'

export type Answers = Record<string, Record<string, any>>

/** Modules that don't exist in release builds. Some packages look for them, but also work without them. */
const missing = ['NativeUnimoduleProxy', 'SampleTurboModule', 'DevMenu', 'DevSettings']

/** Facebook's package is left out of the app if the client has no account there. */
const isOfFacebook = (name: string) => /^FB[A-Z]/.test(name)

/** Makes the native modules of React Native and other packages, with the methods that their sources declare. */
export function makeModules({ turbo, legacy }: Declared, answers: Answers, device: Device, report: Report, run: Run) {
  const made = new Map<string, object | null>()

  function answering(name: string, method: string, type: NativeType, answer?: (...values: unknown[]) => unknown) {
    return (...values: unknown[]) => {
      const params = type.params ?? []
      // iPhones allow calls without the last arguments.
      const wanted = device.platform === 'ios' ? params.slice(0, values.length) : params
      const fault = argumentsFault(wanted, values, turbo[name].aliases)
      if (fault) report('arguments', `${name}.${method}: ${fault} (${device.platform})`)
      if (answer) return answer(...values)
      if (method !== 'addListener' && method !== 'removeListeners') report('unanswered', `${name}.${method}`)
      return emptyValueOf(type.returnTypeAnnotation)
    }
  }

  function make(name: string): object | null {
    if (missing.includes(name) || (isOfFacebook(name) && !device.hasAccounts)) return null
    const fake = answers[name]
    if (!turbo[name] && !legacy[name]) return fake ?? null
    const module: Record<string, unknown> = {}
    for (const [method, type] of Object.entries(turbo[name]?.methods ?? {})) {
      module[method] = run.bind(answering(name, method, type, fake?.[method]))
    }
    for (const method of legacy[name] ?? []) {
      module[method] ??= run.bind(fake?.[method] ?? (() => report('unanswered', `${name}.${method}`)))
    }
    if (fake?.getConstants) module.getConstants ??= fake.getConstants
    // React Native adds `getConstants` to all legacy modules.
    if (legacy[name]) module.getConstants ??= () => ({})
    // Reads members that `module` lacks from `fake`, for example event emitters.
    return new Proxy(module, { get: (target, key: string) => target[key] ?? fake?.[key] })
  }

  return new Proxy({} as Record<string, object | null>, {
    get(_, name) {
      if (typeof name !== 'string') return undefined
      if (!made.has(name)) {
        made.set(name, make(name))
        report('module', `${name}${made.get(name) ? '' : ': none'}`)
      }
      return made.get(name)
    },
  })
}

function emptyValueOf({ type }: NativeType = { type: '' }): unknown {
  if (type === 'PromiseTypeAnnotation') return Promise.resolve(null)
  if (/String/.test(type)) return ''
  if (/Number|Double|Float|Int32/.test(type)) return 0
  if (/Boolean/.test(type)) return false
  if (/Array/.test(type)) return []
  return /Object|Alias/.test(type) ? {} : undefined
}

/** Describes what is wrong with a call's arguments: their number, or a value that the native side can't convert. */
function argumentsFault(wanted: any[], values: unknown[], aliases: Record<string, NativeType>): string | undefined {
  if (values.length !== wanted.length) return `${values.length} arguments instead of ${wanted.length}`
  for (const [index, { name, optional, typeAnnotation }] of wanted.entries()) {
    const fault = valueFault(typeAnnotation, values[index], aliases, optional)
    if (fault) return `${name} ${fault}`
  }
  return undefined
}

const plainTypes: Record<string, string> = {
  StringTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
  FunctionTypeAnnotation: 'function',
}

/** Returns the reason why the native side rejects a value, or undefined if it accepts the value. */
export function valueFault(
  type: NativeType,
  value: any,
  aliases: Record<string, NativeType> = {},
  isOptional = false,
): string | undefined {
  if (type.type === 'NullableTypeAnnotation') {
    return value === null || value === undefined ? undefined : valueFault(type.typeAnnotation, value, aliases)
  }
  if (value === null || value === undefined) {
    return isOptional ? undefined : `is ${value}, not a ${type.type.replace('TypeAnnotation', '')}`
  }
  const wanted = plainTypes[type.type]
  if (wanted) return typeof value === wanted ? undefined : `is ${JSON.stringify(value)?.slice(0, 60)}, not a ${wanted}`
  if (type.type === 'ArrayTypeAnnotation') return Array.isArray(value) ? undefined : 'is not an array'
  if (type.type === 'TypeAliasTypeAnnotation') return aliases[type.name] && valueFault(aliases[type.name], value, aliases)
  if (type.type !== 'ObjectTypeAnnotation') return undefined
  if (typeof value !== 'object') return 'is not an object'
  for (const { name, optional, typeAnnotation } of type.properties ?? []) {
    // Some packages declare `{ string: string }` but mean `Record<string, string>`.
    if (name === 'string') continue
    const fault = valueFault(typeAnnotation, value[name], aliases, optional)
    if (fault) return `.${name} ${fault}`
  }
  return undefined
}
