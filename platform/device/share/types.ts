export type ShareContent = { title?: string; subject?: string; message?: string; url?: string }

export type Sharing = {
  /** A sheet closed without a choice rejects with the code `SHEET_CLOSED`. */
  share(content: ShareContent): Promise<void>
  /** `activity`: what the customer chose, which only iOS tells. */
  shareFile(uri: string, mediaType: string): Promise<{ activity?: string }>
}

export const SHEET_CLOSED = 'sheet-closed'

/** Callers tell it from a failure by its code. */
export const closedSheet = () => Object.assign(new Error('User did not share'), { code: SHEET_CLOSED })
