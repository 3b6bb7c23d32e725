import { needsTurns, topmostTurns } from './turns'

/** A sheet has appeared by then. Before that, a second tap can still reach the app. */
const APPEARED_AFTER_MS = 1000

interface Sheet {
  shownAt: number
  endTurn(): void
}

let open: Sheet | undefined

/**
 * Opens one of the system's own sheets, such as the share sheet, a photo picker or the page of a sign-in. Every call that opens one
 * must go through here. On iPhones, the sheet then waits until a closing modal has disappeared, and modals wait until the sheet
 * has. `closingMs` is how long the sheet takes to disappear after its result has arrived.
 */
export async function openSystemSheet<Result>(show: () => Promise<Result>, closingMs?: number): Promise<Result> {
  const turns = topmostTurns()
  // While a sheet is open, another call can only come from a double tap. iPhones ignore it.
  if (!needsTurns() || !turns || open) return show()
  let leave: ReturnType<typeof turns.take>
  const sheet: Sheet = {
    shownAt: Number.POSITIVE_INFINITY,
    endTurn() {
      if (open !== sheet) return
      open = undefined
      leave(closingMs)
    },
  }
  open = sheet
  await new Promise<void>(resolve => {
    leave = turns.take(resolve)
  })
  sheet.shownAt = Date.now()
  try {
    return await show()
  } finally {
    sheet.endTurn()
  }
}

/**
 * Call this when the customer touches the app. An open sheet would cover it, so the sheet has closed. Not every sheet reports that:
 * the share sheet never does if the customer chooses to print, and then cancels.
 */
export function handleTouch(): void {
  if (open && Date.now() - open.shownAt > APPEARED_AFTER_MS) open.endTurn()
}
