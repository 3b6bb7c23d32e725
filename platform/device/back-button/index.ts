import { afterInteractions } from '../after-interactions'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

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

function stepTaken(): void {
  if (inFront()) return
  const taken = pressBack()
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
  onTop(handler) {
    start()
    return addOnTop(handler)
  },
  exitApp() {
    start()
    // Called by a handler, the page already stands on the first entry.
    if (inFront()) history.go(-2)
    else leaving = true
  },
}
