import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * Browsers don't report presses of their back button. So the app adds a second history entry for its page. "Back" then leads to
 * the first entry, and the app calls the handlers. If one of them returns true, the app goes forward to the second entry again.
 * Adding a new entry each time would break going back inside web views.
 */
const isOnSecondEntry = () => history.state?.backButton === 'front'

let isPrepared = false
let mustExit = false

function addSecondEntry(): void {
  if (!isOnSecondEntry()) {
    history.replaceState({ ...history.state, backButton: 'behind' }, '')
    history.pushState({ ...history.state, backButton: 'front' }, '')
  }
  window.addEventListener('popstate', handleHistoryChange)
}

/** Adds a second history entry for the page, so that "back" doesn't leave the app. Waits until the first screen is visible. */
function prepareHistory(): void {
  if (isPrepared) return
  isPrepared = true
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
    prepareHistory()
    return addHandler(handler)
  },
  onTop(handler) {
    prepareHistory()
    return addOnTop(handler)
  },
  exitApp() {
    prepareHistory()
    // The app has two history entries, so leaving it takes two steps back. If the customer has just pressed "back", the browser
    // has already taken one step, and `handleHistoryChange` takes the other.
    if (isOnSecondEntry()) history.go(-2)
    else mustExit = true
  },
}
