import { addressWithoutLink } from '../received-links/startAddress'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/**
 * Browsers don't report presses of their back button. So the app's page has two history entries, and the app notices when "back"
 * leads from the second to the first.
 */
const isOnSecondEntry = () => history.state?.backButton === 'front'

let isPrepared = false
let isGoingBack = false
let mustExit = false

function addSecondEntry(): void {
  if (isOnSecondEntry()) return
  const { href } = window.location
  // Leaves out the link that has opened the app. Otherwise, customers who leave the app and return would open it again.
  history.replaceState({ ...history.state, backButton: 'behind' }, '', addressWithoutLink(href))
  history.pushState({ ...history.state, backButton: 'front' }, '', href)
}

/**
 * Adds a second history entry, so that the app notices the back button. Waits until the customer presses something: Safari's back
 * button skips entries that a page has added by itself, and would always leave the app.
 */
function prepareHistory(): void {
  if (isPrepared) return
  isPrepared = true
  window.addEventListener('popstate', handleHistoryChange)
  for (const press of ['click', 'keydown']) window.addEventListener(press, addSecondEntry, { capture: true })
}

function handleHistoryChange({ state }: PopStateEvent): void {
  // In Safari, `history.state` is still the old one if the customer has visited several pages of a website inside the app.
  if (state?.backButton === 'front') return
  isGoingBack = true
  const isHandled = pressBack()
  isGoingBack = false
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
    // Leaving takes two steps back. After a press of "back", `handleHistoryChange` takes the second one.
    if (isOnSecondEntry() && !isGoingBack) history.go(-2)
    else mustExit = true
  },
}
