/** A fake device. All browser tabs share its storage, and a lock that lets only one tab at a time change the stored data. */
export interface Device {
  entries: Map<string, string>
  /** The storage is full: it rejects everything that needs more space. */
  isFull: boolean
  /** Resolves once no tab holds the lock. */
  lock: Promise<unknown>
}

/** Returns the storage and the lock functions for one browser tab. They do nothing once the tab is closed. */
export function createDeviceOf(device: Device) {
  const { entries } = device
  let isClosed = false
  let startClosing = () => {}
  const closing = new Promise<void>(resolve => {
    startClosing = resolve
  })
  const whileOpen =
    <Args extends unknown[], Result>(task: (...args: Args) => Result) =>
    async (...args: Args) =>
      isClosed ? new Promise<never>(() => undefined) : task(...args)
  const storage = {
    getItem: whileOpen((key: string) => entries.get(key) ?? null),
    setItem: whileOpen((key: string, text: string) => {
      if (device.isFull && text.length > (entries.get(key)?.length ?? 0)) throw new Error('Full')
      entries.set(key, text)
    }),
    removeItem: whileOpen((key: string) => void entries.delete(key)),
    multiGet: whileOpen((keys: string[]) => keys.map(key => [key, entries.get(key) ?? null])),
    multiRemove: whileOpen((keys: string[]) => keys.forEach(key => void entries.delete(key))),
    getAllKeys: whileOpen(() => [...entries.keys()]),
  }
  let lastTask: Promise<unknown> = Promise.resolve()
  /** Replaces `runExclusively` from `@app/device/turns`: one tab at a time runs a task. Closing tabs neither wait nor block. */
  function runExclusively(_name: string, task: () => Promise<unknown>) {
    const otherTabs = device.lock
    const result = lastTask.then(() => Promise.race([otherTabs, closing])).then(task)
    lastTask = result.catch(() => undefined)
    device.lock = Promise.all([otherTabs, Promise.race([lastTask, closing])])
    return result
  }
  return {
    storage,
    runExclusively,
    startClosing,
    close() {
      isClosed = true
    },
  }
}
