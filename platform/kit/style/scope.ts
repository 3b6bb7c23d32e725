import { entryOf, isRecord, overlay, type Style } from './merge'

/**
 * The styles that a component inherits: the app's style entries, and rules from surrounding components. `results` caches computed
 * styles.
 */
export interface Scope {
  appStyle: Style
  rules: Map<string, Style[]>
  results: Map<string, Resolved>
}

export interface Resolved {
  style: Style
  /** Passed on to the component's children. */
  scope: Scope
  /** Style rules for the components inside. */
  nested: Style
  withCallerStyle: WeakMap<Style, Resolved>
}

/** Styles that stay the same until the theme changes. In browsers, only these get their own CSS class. */
export const lastingStyles = new WeakSet<Style>()

export const createScope = (appStyle: Style): Scope => ({ appStyle, rules: new Map(), results: new Map() })

/** Returns the style of the component `name`, with the variants in `names`. `callerStyle` overrides both. */
export function resolve(scope: Scope, name: string, names: string | undefined, callerStyle: unknown): Resolved {
  const key = names ? `${name} ${names}` : name
  let resolved = scope.results.get(key)
  if (!resolved) {
    resolved = resolveEntry(scope, name, names)
    scope.results.set(key, resolved)
  }
  const style = callerStyle ? flatten(callerStyle) : undefined
  return style ? withCallerStyle(scope, resolved, names, style) : resolved
}

function resolveEntry(scope: Scope, name: string, names?: string): Resolved {
  const rules = scope.rules.get(name) ?? []
  const entry = rules.reduce(overlay, entryOf(scope.appStyle, name))
  const { style, nested } = separate(applyVariants(entry, split(names)))
  lastingStyles.add(style)
  return { style, nested, scope: scopeBelow(scope, nested), withCallerStyle: new WeakMap() }
}

/**
 * Adds the caller's style to a component's own one. Caches the result, because callers usually pass the same object on every
 * render.
 */
function withCallerStyle(scope: Scope, resolved: Resolved, names: string | undefined, callerStyle: Style): Resolved {
  const known = resolved.withCallerStyle.get(callerStyle)
  if (known) return known
  const { style, nested } = separate(applyVariants(callerStyle, split(names)))
  const rules = nested === none ? resolved.nested : overlay(resolved.nested, nested)
  const result: Resolved = {
    style: overlay(resolved.style, style),
    nested: rules,
    scope: nested === none ? resolved.scope : scopeBelow(scope, rules),
    withCallerStyle: resolved.withCallerStyle,
  }
  resolved.withCallerStyle.set(callerStyle, result)
  return result
}

const none: Style = {}

const split = (names?: string) => (names ? names.split(' ').filter(Boolean) : [])

/** Merges a list of styles. Returns a single style as the same object, which is a key in the cache. */
export function flatten(style: unknown): Style | undefined {
  if (!Array.isArray(style)) return style && typeof style === 'object' ? (style as Style) : undefined
  const records = style.map(flatten).filter(record => record !== undefined)
  return records.length < 2 ? records[0] : records.reduce(overlay)
}

/** Merges the variants with the given names (`.name`) into the record, in the order of the names. Variants can be nested. */
function applyVariants(record: Style, names: string[]): Style {
  const variants = names.map(name => record[`.${name}`]).filter(isRecord)
  return variants.reduce((result, variant) => overlay(result, applyVariants(variant, names)), record)
}

/**
 * Splits a style entry into the component's own style and the rules for components inside (`brivola.ui.Text`). Drops variants
 * (`.paper`).
 */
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
  // Reuses the scope if these rules already apply, so that nested components of the same kind don't each create a new one.
  if (names.every(name => scope.rules.get(name)?.at(-1) === nested[name])) return scope
  const rules = new Map(scope.rules)
  for (const name of names) rules.set(name, [...(rules.get(name) ?? []), nested[name]])
  return { appStyle: scope.appStyle, rules, results: new Map() }
}
