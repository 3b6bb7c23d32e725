const told = new Set<string>()

/**
 * Logs a problem with the client's settings, once, and only in development. Customers don't notice it, because a default applies.
 */
export function warnDevelopers(message: string) {
  if (!process.env.EXPO_PUBLIC_DEV || told.has(message)) return
  told.add(message)
  console.warn(message)
}
