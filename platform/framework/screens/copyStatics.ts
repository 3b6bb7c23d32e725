// React reads these itself, or they belong to the function or class.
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

/** Gives a wrapping component the static members of the one it wraps, such as its flags; those of `kept` stay as they are. */
export function copyStatics<T extends object>(from: object, to: T, kept: object = {}): T {
  for (const name of Object.getOwnPropertyNames(from)) {
    if (notCopied.has(name) || Object.hasOwn(kept, name)) continue
    Object.defineProperty(to, name, { ...Object.getOwnPropertyDescriptor(from, name), configurable: true })
  }
  return to
}
