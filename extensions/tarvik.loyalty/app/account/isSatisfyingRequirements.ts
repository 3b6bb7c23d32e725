interface Requirement {
  key?: string
  allowed_values?: unknown[]
}

/** Returns whether the customer meets all requirements that the client has set for showing a row or a form field. */
export function isSatisfyingRequirements(requirements: unknown, read: (key: string) => unknown): boolean {
  if (!Array.isArray(requirements)) return true
  return requirements.every((requirement: Requirement | null) => {
    if (!requirement?.key) console.warn('Requirement must provide target key.')
    else if (!Array.isArray(requirement.allowed_values)) {
      console.warn('Requirement must provide allowed_values as a list of values.')
    } else return requirement.allowed_values.includes(read(requirement.key))
    return false
  })
}
