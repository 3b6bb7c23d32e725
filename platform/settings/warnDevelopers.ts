const warned = new Set<string>()

/**
 * Logs a mistake in the client's settings, but only once, and only during development. Customers don't notice the mistake,
 * because the app uses a default value.
 */
export function warnDevelopers(message: string) {
  if (!process.env.EXPO_PUBLIC_DEV || warned.has(message)) return
  warned.add(message)
  console.warn(message)
}
