import { addressWithoutLink } from '../received-links/startAddress'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

/** The length of the history when the app was loaded. */
const lengthAtStart = history.length

/**
 * Browsers don't report presses of their back button. So the app adds an entry to the history, and notices when "back" leads away
 * from it. `first` is the position of the app's first entry in the history, `added` that of the latest added one. They are kept in
 * the entry's state, because a reload doesn't change the history.
 */
let { first = -1, added = -1 }: { first?: number; added?: number } = history.state?.backButton ?? {}

const isAddedEntry = (state: PopStateEvent['state']): boolean => state?.backButton?.added === added

let isPrepared = false
let isGoingBack = false
let mustExit = false

function addEntry(): void {
  const { href } = window.location
  // Leaves out the link that has opened the app. Otherwise, customers who leave the app and return would open it again.
  history.replaceState(history.state, '', addressWithoutLink(href))
  history.pushState(history.state, '', href)
  added = history.length - 1
  // If the app starts with a website, the customer may have followed links there before the first press in the app.
  if (first < 0) first = Math.min(lengthAtStart, added) - 1
  history.replaceState({ ...history.state, backButton: { first, added } }, '')
}

const showsWebsite = () =>
  [...document.querySelectorAll('iframe')].some(frame => frame.checkVisibility({ checkVisibilityCSS: true }))

/**
 * While a customer follows links on a website inside the app, the browser adds entries of its own. Once the website is closed or
 * hidden, "back" would have no visible effect until all of them are used up. So this adds a new entry after them.
 */
function leaveWebsite(): void {
  if (isAddedEntry(history.state) && history.length - 1 > added && !showsWebsite()) addEntry()
}

function handlePress({ altKey, metaKey }: MouseEvent | KeyboardEvent): void {
  // With an arrow key, these keys mean "back". The browser would skip an entry that was added for them, and leave the app.
  if (altKey || metaKey) return
  if (!isAddedEntry(history.state)) addEntry()
  // Only after a press, because browsers' back buttons skip entries that a page has added by itself, and would leave the app. The
  // timeout lets the press have its effect first.
  setTimeout(leaveWebsite)
}

/**
 * Prepares the history when the customer first presses something: Safari's back button skips entries that a page has added by
 * itself, and would always leave the app.
 */
function prepareHistory(): void {
  if (isPrepared) return
  isPrepared = true
  window.addEventListener('popstate', handleHistoryChange)
  for (const press of ['click', 'keydown'] as const) window.addEventListener(press, handlePress, { capture: true })
}

function handleHistoryChange({ state }: PopStateEvent): void {
  if (isAddedEntry(state)) return
  isGoingBack = true
  const isHandled = pressBack()
  isGoingBack = false
  // If the app was opened in a new browser tab, there is no earlier page to go back to, so the app stays open.
  const canExit = first > 0
  if ((isHandled && !mustExit) || !canExit) history.forward()
  else history.go(first - added)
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
    // After a press of "back", `handleHistoryChange` leaves the app.
    if (isAddedEntry(history.state) && !isGoingBack) history.go(first - added - 1)
    else mustExit = true
  },
}
