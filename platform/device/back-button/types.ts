/** Answers true when it took the press. */
export type BackHandler = () => boolean

export type BackButton = {
  /** The latest handler is asked first; the result takes the handler away. */
  on(handler: BackHandler): () => void
  exitApp(): void
}
