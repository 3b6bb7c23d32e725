export type AppStateName = 'active' | 'inactive' | 'background'

/** Whether the app is in front; in the browser a hidden page is "background". */
export type AppState = {
  current(): AppStateName
  /** The result ends the listening. */
  on(listener: (state: AppStateName) => void): () => void
}
