/** Reloads the page. Before calling it, store all state that must survive. */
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

/** Returns whether the page can be loaded again. Without a connection, customers would only see the browser's error page. */
export const canRestart = async (): Promise<boolean> => (await fetchPage()) !== undefined

/** Returns whether the server has a newer version of the app. The server may then have deleted this version's files. */
export async function isOutdated(): Promise<boolean> {
  // An error page or a hotspot's login page contains none of the app's scripts, so it doesn't count as a newer version.
  const scripts = (await fetchPage())?.match(/[^"]*\/_expo\/[^"]+\.js/g) ?? []
  const loaded = [...document.scripts].map(({ src }) => src)
  return scripts.some(script => !loaded.includes(new URL(script, window.location.href).href))
}
