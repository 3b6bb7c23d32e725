import { entryOf, isRecord, overlay, type Style } from './merge'

/**
 * What a bound component inherits: the app style and the rules that bound ancestors hold for their descendants.
 * Scopes are shared between components, so a result computed once serves every component in the same place.
 */
export interface Scope {
  appStyle: Style
  rules: Map<string, Style[]>
  results: Map<string, Resolved>
}

export interface Resolved {
  style: Style
  /** What the descendants inherit. */
  scope: Scope
  /** The rules that led to `scope`, which a caller's own rules are laid over. */
  nested: Style
  withCallerStyle: WeakMap<Style, Resolved>
}

/** Styles that live as long as the app style: worth a class of their own in the browser. */
export const lastingStyles = new WeakSet<Style>()

export const createScope = (appStyle: Style): Scope => ({ appStyle, rules: new Map(), results: new Map() })

/** The style of the component `name` that carries the style names `names`, with the caller's `style` laid over it. */
export function resolve(scope: Scope, name: string, names: string | undefined, callerStyle: unknown): Resolved {
  const key = names ? `${name} ${names}` : name
  let own = scope.results.get(key)
  if (!own) {
    own = resolveOwn(scope, name, names)
    scope.results.set(key, own)
  }
  const style = callerStyle ? flatten(callerStyle) : undefined
  return style ? withCallerStyle(scope, own, names, style) : own
}

function resolveOwn(scope: Scope, name: string, names?: string): Resolved {
  const rules = scope.rules.get(name) ?? []
  const entry = rules.reduce(overlay, entryOf(scope.appStyle, name))
  const { style, nested } = separate(applyVariants(entry, split(names)))
  lastingStyles.add(style)
  return { style, nested, scope: scopeBelow(scope, nested), withCallerStyle: new WeakMap() }
}

/** Parts of a style entry arrive here as the caller's style at every drawing, so the result is kept with them. */
function withCallerStyle(scope: Scope, own: Resolved, names: string | undefined, callerStyle: Style): Resolved {
  const known = own.withCallerStyle.get(callerStyle)
  if (known) return known
  const { style, nested } = separate(applyVariants(callerStyle, split(names)))
  const rules = nested === none ? own.nested : overlay(own.nested, nested)
  const result: Resolved = {
    style: overlay(own.style, style),
    nested: rules,
    scope: nested === none ? own.scope : scopeBelow(scope, rules),
    withCallerStyle: own.withCallerStyle,
  }
  own.withCallerStyle.set(callerStyle, result)
  return result
}

const none: Style = {}

const split = (names?: string) => (names ? names.split(' ').filter(Boolean) : [])

/** A list of styles as one record; a list with a single record in it is that record, so that its result is found again. */
export function flatten(style: unknown): Style | undefined {
  if (!Array.isArray(style)) return style && typeof style === 'object' ? (style as Style) : undefined
  const records = style.map(flatten).filter(record => record !== undefined)
  return records.length < 2 ? records[0] : records.reduce(overlay)
}

/** Lays the `.name` records of the active names over the rest, in the order of the names; a variant may hold variants. */
function applyVariants(record: Style, names: string[]): Style {
  const variants = names.map(name => record[`.${name}`]).filter(isRecord)
  return variants.reduce((result, variant) => overlay(result, applyVariants(variant, names)), record)
}

/** Takes the rules for descendants (keys like `brivola.ui.Text`) and the variants out of a style. */
function separate(record: Style): { style: Style; nested: Style } {
  const style: Style = {}
  let nested = none
  for (const key of Object.keys(record)) {
    const dot = key.indexOf('.')
    if (dot < 0) style[key] = record[key]
    else if (dot > 0 && isRecord(record[key])) {
      if (nested === none) nested = {}
      nested[key] = record[key]
    }
  }
  return { style, nested }
}

function scopeBelow(scope: Scope, nested: Style): Scope {
  const names = Object.keys(nested)
  // Equal components inside each other would otherwise make a new scope at every level.
  if (names.every(name => scope.rules.get(name)?.at(-1) === nested[name])) return scope
  const rules = new Map(scope.rules)
  for (const name of names) rules.set(name, [...(rules.get(name) ?? []), nested[name]])
  return { appStyle: scope.appStyle, rules, results: new Map() }
}
