export type Facebook = {
  configure(options: { advertiserId: boolean; autoLogEvents: boolean }): Promise<void>
  /** Refreshed; null when there is none, or when it could not be refreshed. */
  currentToken(): Promise<string | null>
  login(): Promise<{ isCancelled: boolean; token: string | null }>
}

export type FacebookShareDialog = {
  canShow(content: object): Promise<boolean>
  show(content: object): Promise<{ isCancelled: boolean; postId?: string }>
}
