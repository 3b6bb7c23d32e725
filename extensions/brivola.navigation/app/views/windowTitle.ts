const app = document.title

/** The browser's window is called after the screen in front: that is what screen readers say first, and what tabs show. */
export function nameWindow(): void {
  requestAnimationFrame(() => {
    const titles = [...document.querySelectorAll('h1')].filter(title => title.checkVisibility())
    const title = titles.at(-1)
    // The login is called after the client, as the app is.
    const names = new Set([title?.ariaLabel || title?.textContent, app])
    document.title = [...names].filter(Boolean).join(' – ')
  })
}
