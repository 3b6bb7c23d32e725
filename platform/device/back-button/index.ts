import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * Browsers don't report presses of their back button. So the app adds a second history entry ("front") to that of the page, and
 * stays on it. If the customer presses the back button, the browser returns to the first entry, and the app calls the handlers.
 * If one has handled the press, the app goes forward to the second entry again. It doesn't add a new entry, because that would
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

/** Prepares the history. This waits until the app has something to show, because the navigation adds its handler very early. */
function start(): void {
  if (started) return
  started = true
  afterInteractions(stepInFront)
}

function stepTaken(): void {
  if (inFront()) return
  const taken = pressBack()
  // If the app was opened in a new browser tab, there is no earlier page to go back to, so the app stays open.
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
    // Skips both of the app's history entries. If a handler has called `exitApp`, the page is already on the first one, and
    // `stepTaken` leaves the app.
    if (inFront()) history.go(-2)
    else leaving = true
  },
}
