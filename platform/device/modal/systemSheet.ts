import { appState } from '@app/device/app-state'
import { customerReturns } from '@app/device/app-state/customerReturns'
import { needsQueue, topmostQueue } from './modalQueue'

/** After this time, a touch on the app proves that the sheet has closed. */
const APPEARED_AFTER_MS = 1000

interface Sheet {
  shownAt: number
  leaveQueue(): void
}

let openSheet: Sheet | undefined

/**
 * Opens one of the system's sheets, such as the share sheet. On iPhones, a sheet can't open while a modal is closing, so this
 * waits. It also waits while the app is in the background, where phones would lose the sheet without reporting it.
 *
 * `closingMs` is how long the sheet takes to close after it has returned its result.
 */
export async function openSystemSheet<Result>(show: () => Promise<Result>, closingMs?: number): Promise<Result> {
  if (appState.current() === 'background') await customerReturns()
  const queue = topmostQueue()
  // If the customer taps twice, a sheet is already open. iPhones ignore the second call.
  if (!needsQueue() || !queue || openSheet) return show()
  let leave: ReturnType<typeof queue.add>
  const sheet: Sheet = {
    shownAt: Number.POSITIVE_INFINITY,
    leaveQueue() {
      if (openSheet !== sheet) return
      openSheet = undefined
      leave(closingMs)
    },
  }
  openSheet = sheet
  await new Promise<void>(resolve => {
    leave = queue.add(resolve)
  })
  sheet.shownAt = Date.now()
  try {
    return await show()
  } finally {
    sheet.leaveQueue()
  }
}

/** Call this when the customer touches the app. Some sheets don't report that they were closed, but a touch proves it. */
export function handleTouch(): void {
  if (openSheet && Date.now() - openSheet.shownAt > APPEARED_AFTER_MS) openSheet.leaveQueue()
}
