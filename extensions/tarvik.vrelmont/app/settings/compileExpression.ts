/** The one place where expressions from settings are compiled. A broken one gives nothing, and so matches nothing. */
export function compileExpression(expression: unknown, flags?: string): RegExp | undefined {
  if (typeof expression !== 'string' || !expression) return undefined
  try {
    return new RegExp(expression, flags)
  } catch {
    console.warn('An expression in the settings is broken and is left out.')
    return undefined
  }
}
