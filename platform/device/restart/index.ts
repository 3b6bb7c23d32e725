/** Loads the page again. State that must survive is stored before. */
export function restart(): void {
  window.location.reload()
}

/** Whether the server has a newer version of the app: files that this one has yet to load may be gone. */
export async function isOutdated(): Promise<boolean> {
  const page = await fetch(window.location.pathname, { cache: 'no-cache' }).then(
    response => response.text(),
    () => '',
  )
  // Not the app's page: an error, or that of a hotspot.
  if (!page.includes('/_expo/')) return false
  const own = document.querySelectorAll<HTMLScriptElement>('script[src*="/_expo/"]')
  return [...own].some(({ src }) => !page.includes(new URL(src).pathname))
}
