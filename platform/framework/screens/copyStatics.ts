// React reads these itself, or they belong to the function or class.
const notCopied = new Set([
  '$$typeof',
  'arguments',
  'caller',
  'compare',
  'contextType',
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

/** Gives a wrapping component the static members of the one it wraps, such as its flags. */
export function copyStatics<T extends object>(from: object, to: T): T {
  for (const name of Object.getOwnPropertyNames(from)) {
    if (!notCopied.has(name))
      Object.defineProperty(to, name, { ...Object.getOwnPropertyDescriptor(from, name), configurable: true })
  }
  return to
}
