const LIMIT_MS = 3000

/** For steps after which the app has to go on in any case, also when they fail or never end. */
export async function attempt(what: string, step: () => unknown): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new Error('It takes too long')), LIMIT_MS)
  })
  try {
    await Promise.race([step(), limit])
  } catch (error) {
    console.warn(`${what}:`, error instanceof Error ? `${error.name} ${error.message}` : typeof error)
  } finally {
    clearTimeout(timer)
  }
}
