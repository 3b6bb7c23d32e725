// React reads these members itself, or every function or class has its own.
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

/** Copies static members, such as a screen's flags, to the component that wraps it. Members of `kept` aren't overwritten. */
export function copyStatics<T extends object>(from: object, to: T, kept: object = {}): T {
  for (const name of Object.getOwnPropertyNames(from)) {
    if (notCopied.has(name) || Object.hasOwn(kept, name)) continue
    Object.defineProperty(to, name, { ...Object.getOwnPropertyDescriptor(from, name), configurable: true })
  }
  return to
}
