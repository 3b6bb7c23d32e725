const queue: string[] = []

/** Extensions that must have started before the navigation is drawn. Each adds itself while its module loads. */
export const AppInitQueue = {
  addExtension(extensionId: string) {
    if (!queue.includes(extensionId)) queue.push(extensionId)
  },
  removeExtension(extensionId: string) {
    const at = queue.indexOf(extensionId)
    if (at >= 0) queue.splice(at, 1)
  },
  getQueue: () => queue,
  formatInitialReducerState: (): Record<string, boolean> => Object.fromEntries(queue.map(id => [id, false])),
}
