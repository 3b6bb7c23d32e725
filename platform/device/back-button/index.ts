import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * Browsers don't report presses of their back button. So the app adds a second entry for its page to the browser's history, and
 * stays on it. If the customer presses the back button, the browser returns to the first entry, and the app calls the handlers.
 * If one has handled the press, the app goes forward to the second entry again. It doesn't add a new entry, because that would
 * break going back inside web views.
 */
const isOnSecondEntry = () => history.state?.backButton === 'front'

let isStarted = false
let mustExit = false

function addSecondEntry(): void {
  if (!isOnSecondEntry()) {
    history.replaceState({ ...history.state, backButton: 'behind' }, '')
    history.pushState({ ...history.state, backButton: 'front' }, '')
  }
  window.addEventListener('popstate', handleHistoryChange)
}

/** Adds the second history entry as soon as the app shows something. The navigation adds its handler earlier than that. */
function start(): void {
  if (isStarted) return
  isStarted = true
  afterInteractions(addSecondEntry)
}

function handleHistoryChange(): void {
  if (isOnSecondEntry()) return
  const isHandled = pressBack()
  // If the app was opened in a new browser tab, there is no earlier page to go back to, so the app stays open.
  const canExit = history.length > 2
  if ((isHandled && !mustExit) || !canExit) history.forward()
  else history.back()
  mustExit = false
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
    // Goes back past both history entries of the app. If a handler calls `exitApp`, the browser has already gone back to the
    // first one, and `handleHistoryChange` does the rest.
    if (isOnSecondEntry()) history.go(-2)
    else mustExit = true
  },
}
