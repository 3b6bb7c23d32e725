/** Loads the page again. State that must survive is stored before. */
export function restart(): void {
  window.location.reload()
}

const ANSWER_WITHIN_MS = 5000

async function fetchPage(): Promise<string | undefined> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), ANSWER_WITHIN_MS)
  try {
    const answer = await fetch(window.location.pathname, { cache: 'no-cache', signal: controller.signal })
    return await answer.text()
  } catch {
    return undefined
  } finally {
    clearTimeout(timer)
  }
}

/** Without a connection the browser would show a page of its own in place of the app. */
export const canRestart = async (): Promise<boolean> => (await fetchPage()) !== undefined

/** Whether the server has a newer version of the app: files that this one has yet to load may be gone. */
export async function isOutdated(): Promise<boolean> {
  // None in another page: an error, or that of a hotspot.
  const scripts = (await fetchPage())?.match(/[^"]*\/_expo\/[^"]+\.js/g) ?? []
  const own = [...document.scripts].map(({ src }) => src)
  return scripts.some(script => !own.includes(new URL(script, window.location.href).href))
}
