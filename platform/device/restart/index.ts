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
  // None in another page: an error, or that of a hotspot.
  const scripts = page.match(/[^"]*\/_expo\/[^"]+\.js/g) ?? []
  const own = [...document.scripts].map(({ src }) => src)
  return scripts.some(script => !own.includes(new URL(script, window.location.href).href))
}
