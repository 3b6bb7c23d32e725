// These members are not copied: React uses some of them, and the rest, such as `name` and `length`, exist on every function.
const notCopied = new Set([
  '$$typeof',
  'arguments',
  'arity',
  'callee',
  'caller',
  'childContextTypes',
  'compare',
  'contextType',
  'contextTypes',
  'defaultProps',
  'displayName',
  'getDerivedStateFromError',
  'getDerivedStateFromProps',
  'length',
  'name',
  'propTypes',
  'prototype',
  'render',
  'type',
])

/** Copies static members, such as `loginRequired`, from a component to its wrapper. Skips members that `kept` already has. */
export function copyStatics<T extends object>(from: object, to: T, kept: object = {}): T {
  for (const name of Object.getOwnPropertyNames(from)) {
    if (notCopied.has(name) || Object.hasOwn(kept, name)) continue
    Object.defineProperty(to, name, { ...Object.getOwnPropertyDescriptor(from, name), configurable: true })
  }
  return to
}
