const app = document.title

/** Puts the current screen's title into the title of the browser window, where browser tabs and screen readers use it. */
export function nameWindow(): void {
  requestAnimationFrame(() => {
    const titles = [...document.querySelectorAll('h1')].filter(title => title.checkVisibility({ checkVisibilityCSS: true }))
    const title = titles.at(-1)
    // The set removes duplicates: the login screen's title is already the app's name.
    const names = new Set([title?.getAttribute('aria-label') || title?.textContent, app])
    document.title = [...names].filter(Boolean).join(' – ')
    try {
      // On a desktop, the app runs in a frame. The browser shows the title of the page around it: see `app/page/index.html`.
      if ('colourPage' in window.parent) window.parent.document.title = document.title
    } catch {
      // The app is embedded in another website.
    }
  })
}
