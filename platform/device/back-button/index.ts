import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * The page stands on the second of two history entries. A step back leads to the first, where the handlers are asked;
 * when one takes the press the page steps forward again. A new entry instead would break going back inside web views.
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

/** Navigation asks for the button while the app loads. Nobody can press it usefully before there is something to see. */
function start(): void {
  if (started) return
  started = true
  afterInteractions(stepInFront)
}

/** Dialogs hear Escape, and keep it from whatever lies behind. False when nobody did. */
function pressEscape(): boolean {
  let isTaken = true
  const reportPassed = () => {
    isTaken = false
  }
  window.addEventListener('keyup', reportPassed)
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
  window.removeEventListener('keyup', reportPassed)
  return isTaken
}

/** While a dialog comes up it hears no key: 250 ms. */
const COMING_UP_MS = 300

/** As on phones, a dialog gets the press before all others. */
function pressForDialog(): boolean {
  if (pressEscape()) return true
  const isComingUp = document.querySelector('[aria-modal=true]') !== null
  if (isComingUp) setTimeout(pressEscape, COMING_UP_MS)
  return isComingUp
}

function stepTaken(): void {
  if (inFront()) return
  const taken = pressForDialog() || pressBack()
  // A tab of its own has nothing behind the page: it stays open.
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
  exitApp() {
    start()
    // Called by a handler, the page already stands on the first entry.
    if (inFront()) history.go(-2)
    else leaving = true
  },
}
