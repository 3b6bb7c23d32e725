import type { Splash } from './types'

export type { Splash } from './types'

const id = 'splash'
/** Dialogs lie at 9999: one that the start asks has to be seen. */
const BELOW_DIALOGS = 9998

/** The build's `themeColor`, which the page carries for the browser's own frame. */
function ground(): string {
  return document.querySelector<HTMLMetaElement>('meta[name="theme-color"]')?.content || '#eeead1'
}

export const splash: Splash = {
  keep() {
    if (document.getElementById(id)) return
    const element = document.createElement('div')
    element.id = id
    element.textContent = document.title
    element.style.cssText = `position:fixed;inset:0;z-index:${BELOW_DIALOGS};display:flex;align-items:center;justify-content:center;
      padding:32px;text-align:center;background:${ground()};color:#2b2a24;font:600 32px system-ui,sans-serif;letter-spacing:.02em`
    document.body.append(element)
  },
  hide: () => document.getElementById(id)?.remove(),
}
