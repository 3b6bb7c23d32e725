export type ShareContent = { title?: string; subject?: string; message?: string; url?: string }

export type Sharing = {
  /**
   * Rejects with the code `SHEET_CLOSED` if the customer closes the sheet. Android doesn't report that. On iPhones, the promise never
   * settles if the customer chooses an app there and then cancels.
   */
  share(content: ShareContent): Promise<void>
  /** Resolves with the app that the customer has chosen (`activity`). Only iOS provides it. */
  shareFile(uri: string, mediaType: string): Promise<{ activity?: string }>
}

export const SHEET_CLOSED = 'sheet-closed'

/** Creates the error for a closed share sheet. Callers recognise it by its code. */
export const closedSheet = () => Object.assign(new Error('User did not share'), { code: SHEET_CLOSED })
