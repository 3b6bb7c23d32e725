const queue: string[] = []

/** The extensions whose start must be complete before the navigation draws. They enter themselves while they load. */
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
