/** Runs a task when the app is idle, but after half a second at the latest. Returns a function that cancels the task. */
export function afterInteractions(task: () => void): () => void {
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task, 50)
    return () => clearTimeout(timer)
  }
  const request = requestIdleCallback(() => task(), { timeout: 500 })
  return () => cancelIdleCallback(request)
}
