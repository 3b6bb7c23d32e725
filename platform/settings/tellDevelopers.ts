const told = new Set<string>()

/** What the app passes over without a word to customers, developers read in the console, once. */
export function tellDevelopers(message: string) {
  if (!process.env.EXPO_PUBLIC_DEV || told.has(message)) return
  told.add(message)
  console.warn(message)
}
