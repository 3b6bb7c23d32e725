export type ShareContent = { title?: string; subject?: string; message?: string; url?: string }

export type Sharing = {
  /** A sheet closed without a choice rejects with the message of `closedSheet`. */
  share(content: ShareContent): Promise<void>
  /** `activity`: what the customer chose, which only iOS tells. */
  shareFile(uri: string, mediaType: string): Promise<{ activity?: string }>
}

/** Callers tell this message from a failure. */
export const closedSheet = () => new Error('User did not share')
