export interface PushMessage {
  messageId: string
  notification: { title: string; body: string }
  data: Record<string, string>
}

/** What a device gets: a message by one of three ways, or a link handed to the running app. */
export type PushEntry = { how: 'foreground' | 'tap' | 'initial'; message: PushMessage } | { how: 'link'; url: string }

interface Device {
  owner?: string
  waiting: PushEntry[]
  wake?: () => void
}

/** Stands in for the push service: devices ask for their next entry and wait until there is one. */
export class PushService {
  private devices = new Map<string, Device>()
  /** Messages that started the app: a device that is not known yet may still fetch them. */
  private unclaimed: PushEntry[] = []

  register(token: string, account: { name: string }) {
    this.device(token).owner = account.name
  }

  /** Without a name every device gets it. */
  send(entry: PushEntry, user?: string) {
    const receivers = [...this.devices.values()].filter(device => !user || device.owner === user)
    if (!receivers.length && entry.how === 'initial') this.unclaimed.push(entry)
    for (const device of receivers) {
      device.waiting.push(entry)
      device.wake?.()
    }
  }

  /** The next entry for a device. One that starts the app is given to a device that has just started only. */
  async next(token: string, hasJustStarted: boolean, request?: AbortSignal): Promise<PushEntry | undefined> {
    const device = this.device(token)
    const take = () => {
      const index = device.waiting.findIndex(entry => hasJustStarted || entry.how !== 'initial')
      return index < 0 ? undefined : device.waiting.splice(index, 1)[0]
    }
    if (hasJustStarted) device.waiting.push(...this.unclaimed.splice(0))
    const entry = take()
    // A start is answered at once: its page may be gone before a later entry comes.
    if (entry || hasJustStarted) return entry
    await new Promise<void>(resolve => {
      const timer = setTimeout(resolve, 25_000)
      device.wake = () => {
        clearTimeout(timer)
        resolve()
      }
    })
    // A page that was left takes nothing: the entry waits for the next one.
    return request?.aborted ? undefined : take()
  }

  /** Ends all waiting, so that the devices ask again. */
  release() {
    for (const device of this.devices.values()) device.wake?.()
  }

  private device(token: string): Device {
    const known = this.devices.get(token) ?? { waiting: [] }
    this.devices.set(token, known)
    return known
  }
}
