const app = document.title

/** The browser's window is called after the screen in front: that is what screen readers say first, and what tabs show. */
export function nameWindow(): void {
  requestAnimationFrame(() => {
    const titles = [...document.querySelectorAll('h1')].filter(title => title.checkVisibility())
    const title = titles.at(-1)
    document.title = [title?.ariaLabel || title?.textContent, app].filter(Boolean).join(' – ')
  })
}
