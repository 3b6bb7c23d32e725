const app = document.title

/** Names the browser's window after the focused screen, for screen readers and the browser's tabs. */
export function nameWindow(): void {
  requestAnimationFrame(() => {
    const titles = [...document.querySelectorAll('h1')].filter(title => title.checkVisibility())
    const title = titles.at(-1)
    // A set, because the login's title is the app's name, which would then appear twice.
    const names = new Set([title?.ariaLabel || title?.textContent, app])
    document.title = [...names].filter(Boolean).join(' – ')
  })
}
