/** Runs a task once the screen has settled, half a second later at the latest. The result cancels it. */
export function afterInteractions(task: () => void): () => void {
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task, 50)
    return () => clearTimeout(timer)
  }
  const request = requestIdleCallback(() => task(), { timeout: 500 })
  return () => cancelIdleCallback(request)
}
