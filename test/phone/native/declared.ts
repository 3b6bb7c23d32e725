import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { type ExpoModules, readExpoModule } from './expoDefinitions'

type Platform = 'ios' | 'android'

/** A type in the form that React Native's code generator returns. */
export type NativeType = Record<string, any> & { type: string }

export interface Declared {
  turbo: Record<string, { aliases: Record<string, NativeType>; methods: Record<string, NativeType> }>
  /** Methods of modules that use React Native's old architecture, by module. */
  legacy: Record<string, Set<string>>
  views: Record<string, { props: { name: string; typeAnnotation: NativeType }[] }>
  /** The types that Android's view managers accept for each property. */
  setters: Record<string, Set<string>>
  expo: ExpoModules
  flags: Record<string, () => boolean | number>
}

const root = join(__dirname, '../../..')
const sources = { android: /\.(kt|java|cpp|h)$/, ios: /\.(swift|m|mm|h|cpp)$/ }
const specification = /^Native\w+\.(js|ts|tsx)$|NativeComponent\.(js|ts|tsx)$|^Native\w+Cxx/

function* filesIn(folder: string, pattern: RegExp): Generator<string> {
  if (!existsSync(folder)) return
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    if (/^(__|node_modules$|build$|tests?$|androidTest$)/i.test(entry.name)) continue
    const path = join(folder, entry.name)
    if (entry.isDirectory()) yield* filesIn(path, pattern)
    else if (pattern.test(entry.name)) yield path
  }
}

function installedPackages(): string[] {
  const folder = join(root, 'node_modules')
  const names = readdirSync(folder).flatMap(name =>
    name.startsWith('@') ? readdirSync(join(folder, name)).map(inner => `${name}/${inner}`) : [name],
  )
  return names.map(name => join(folder, name)).filter(one => existsSync(join(one, 'package.json')))
}

const require_ = createRequire(__filename)

/** Finds out which native modules and views a platform has, from the source code of the packages. */
export function readDeclared(platform: Platform): Declared {
  const declared: Declared = { turbo: {}, legacy: {}, views: {}, expo: {}, setters: {}, flags: readFlags() }
  for (const folder of installedPackages()) {
    const about = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
    const isReactNative = about.name === 'react-native'
    if (!isReactNative && !existsSync(join(folder, platform)) && !existsSync(join(folder, 'apple'))) continue
    const texts = nativeFolders(isReactNative, platform)
      .flatMap(name => [...filesIn(join(folder, name), sources[platform])])
      .map(file => readFileSync(file, 'utf8'))

    if (about.codegenConfig) {
      const all = texts.join('\n')
      const places = isReactNative ? ['src/private', 'Libraries'] : [about.codegenConfig.jsSrcsDir ?? 'src']
      for (const place of places) {
        for (const file of filesIn(join(folder, place), specification)) readSpecification(file, all, platform, declared)
      }
    }
    for (const text of texts) {
      if (platform === 'android') readSetters(text, declared.setters)
      if (/ModuleDefinition\s*\{|func definition\(\)|@ExpoModule\(/.test(text)) readExpoModule(text, declared.expo)
      else readLegacy(text, declared.legacy)
    }
  }
  return declared
}

function nativeFolders(isReactNative: boolean, platform: Platform): string[] {
  if (isReactNative) return ['ReactCommon', ...(platform === 'ios' ? ['React', 'Libraries'] : ['ReactAndroid/src/main'])]
  return [platform, 'common', 'cpp', 'apple', 'shared', ...(platform === 'ios' ? ['Common'] : [])]
}

/** Reads the typed declarations of modules and views, and skips modules without native code for this platform. */
function readSpecification(file: string, nativeText: string, platform: Platform, { views, turbo }: Declared) {
  const text = readFileSync(file, 'utf8')
  if (!/TurboModuleRegistry|codegenNativeComponent/.test(text)) return
  if (file.endsWith(platform === 'ios' ? 'Android.js' : 'IOS.js')) return
  const { FlowParser } = require_('@react-native/codegen/lib/parsers/flow/parser')
  const { TypeScriptParser } = require_('@react-native/codegen/lib/parsers/typescript/parser')
  let schema: { modules: Record<string, any> }
  try {
    schema = (/\.tsx?$/.test(file) ? new TypeScriptParser() : new FlowParser()).parseFile(file)
  } catch {
    return // React Native's own code generator also skips the few declarations that it can't read.
  }
  for (const [name, found] of Object.entries(schema.modules)) {
    if (found.type === 'Component') Object.assign(views, found.components)
    else if (nativeText.includes(name) || nativeText.includes(`"${found.moduleName}"`)) {
      const methods = found.spec.methods.map((method: any) => [method.name, withoutNull(method.typeAnnotation)])
      turbo[found.moduleName] = { aliases: found.aliasMap, methods: Object.fromEntries(methods) }
    }
  }
}

const withoutNull = (type: NativeType): NativeType => (type.type === 'NullableTypeAnnotation' ? type.typeAnnotation : type)

/** Reads the types of properties. On Android, a value of a wrong type crashes the app with a ClassCastException. */
function readSetters(text: string, setters: Declared['setters']) {
  const setter = /@ReactProp\(\s*name\s*=\s*("?[\w.]+"?)[^)]*\)\s*(?:@[\w.]+(?:\([^)]*\))?\s*)*([^({]*)\(([^)]*)\)/g
  for (const [, name, , parameters] of text.matchAll(setter)) {
    const second = parameters.split(',').slice(1).join(',').trim()
    const type = second.includes(':') ? second.split(':').pop()!.trim() : second.replace(/@\w+\s+|final\s+/g, '').split(/\s+/)[0]
    // `ViewProps.BORDER_WIDTH` stands for "borderWidth".
    const ofConstant = () =>
      name
        .split('.')
        .pop()!
        .toLowerCase()
        .replace(/_(\w)/g, (_, letter) => letter.toUpperCase())
    const key = name.startsWith('"') ? name.slice(1, -1) : ofConstant()
    if (!type) continue
    setters[key] ??= new Set()
    setters[key].add(type.replace(/[?!]/g, ''))
  }
}

/** Reads React Native's feature flags, with the values that an app with the new architecture gets. */
function readFlags(): Declared['flags'] {
  const flags: Declared['flags'] = {}
  for (const name of ['Defaults', 'OverridesOSSStable']) {
    const file = join(root, `node_modules/react-native/ReactCommon/react/featureflags/ReactNativeFeatureFlags${name}.h`)
    for (const [, flag, value] of readFileSync(file, 'utf8').matchAll(/(\w+)\(\)\s*override\s*\{\s*return ([\w.]+);/g)) {
      flags[flag] = () => (/true|false/.test(value) ? value === 'true' : Number(value))
    }
  }
  return flags
}

function readLegacy(text: string, legacy: Declared['legacy']) {
  const isModule = text.includes('@ReactMethod') || text.includes('ReactContextBaseJavaModule')
  const name =
    /RCT_EXPORT_MODULE\((\w+)\)/.exec(text)?.[1] ??
    (isModule ? (/NAME\s*(?::\s*String)?\s*=\s*"(\w+)"/.exec(text) ?? /getName\(\)[^"]{0,60}"(\w+)"/.exec(text))?.[1] : undefined)
  if (!name) return
  legacy[name] ??= new Set()
  const methods = [
    /RCT_EXPORT(?:_BLOCKING_SYNCHRONOUS)?_METHOD\(\s*(\w+)/g,
    /RCT_REMAP_METHOD\(\s*(\w+)/g,
    /@ReactMethod(?:\([^)]*\))?\s*(?:@\w+\s*)*(?:public|override|fun|final|void|\s)+(?:\w+\s+)?(\w+)\s*\(/g,
  ]
  for (const pattern of methods) for (const [, method] of text.matchAll(pattern)) legacy[name].add(method)
}
