import { needsQueue, topmostQueue } from './modalQueue'

/** Time after which a sheet certainly covers the app. Before that, the second half of a double tap can still reach the app. */
const APPEARED_AFTER_MS = 1000

interface Sheet {
  shownAt: number
  leaveQueue(): void
}

let openSheet: Sheet | undefined

/**
 * Opens one of the system's own sheets, such as the share sheet, a photo picker or the page of a sign-in. Always use this
 * function to open one. On iPhones, it waits until a closing modal has disappeared, and modals wait until the sheet has
 * disappeared. `closingMs` is the time that the sheet needs to disappear after it has reported its result.
 */
export async function openSystemSheet<Result>(show: () => Promise<Result>, closingMs?: number): Promise<Result> {
  const queue = topmostQueue()
  // If a sheet is already open, this call comes from a double tap. It needn't wait, because iPhones ignore the second sheet.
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

/**
 * Call this when the customer touches the app. Since an open sheet would cover the app, the sheet must have closed. Not every
 * sheet reports that: the share sheet doesn't if the customer first chooses to print, and then cancels.
 */
export function handleTouch(): void {
  if (openSheet && Date.now() - openSheet.shownAt > APPEARED_AFTER_MS) openSheet.leaveQueue()
}
