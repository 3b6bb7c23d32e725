import { needsQueue, topmostQueue } from './modalQueue'

/** A sheet certainly covers the app after this time. An earlier touch may be the second tap of a double tap. */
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
  // If a sheet is already open, this call comes from a double tap. iPhones ignore a second sheet, so there is no need to wait.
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
 * Call this when the customer touches the app. An open sheet would cover the app, so the sheet must have closed. Some sheets
 * don't report their closing, for example the share sheet after a cancelled print.
 */
export function handleTouch(): void {
  if (openSheet && Date.now() - openSheet.shownAt > APPEARED_AFTER_MS) openSheet.leaveQueue()
}
