import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * To notice the back button, the page uses two history entries and stays on the second one. Going back leads to the first entry,
 * where the handlers are called. If one of them handles the press, the page goes forward again. Adding a new entry instead would
 * break going back inside web views.
 */
const inFront = () => history.state?.backButton === 'front'

let started = false
let leaving = false

function stepInFront(): void {
  if (!inFront()) {
    history.replaceState({ ...history.state, backButton: 'behind' }, '')
    history.pushState({ ...history.state, backButton: 'front' }, '')
  }
  window.addEventListener('popstate', stepTaken)
}

/** The navigation adds its handler while the app loads. Changing the history can wait until there is something to see. */
function start(): void {
  if (started) return
  started = true
  afterInteractions(stepInFront)
}

function stepTaken(): void {
  if (inFront()) return
  const taken = pressBack()
  // A page opened in its own tab has no page to go back to, so it stays open.
  const canLeave = history.length > 2
  if ((taken && !leaving) || !canLeave) history.forward()
  else history.back()
  leaving = false
}

export const backButton: BackButton = {
  on(handler) {
    start()
    return addHandler(handler)
  },
  onTop(handler) {
    start()
    return addOnTop(handler)
  },
  exitApp() {
    start()
    // If a handler calls this, the page is already on the first entry.
    if (inFront()) history.go(-2)
    else leaving = true
  },
}
