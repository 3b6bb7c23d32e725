export interface PushMessage {
  messageId: string
  notification: { title: string; body: string }
  data: Record<string, string>
}

/** Either a push message, or a link that opens in the running app. */
export type PushEntry = { how: 'foreground' | 'tap' | 'initial'; message: PushMessage } | { how: 'link'; url: string }

interface Device {
  owner?: string
  waiting: PushEntry[]
  wake?: () => void
}

/** Simulates the push service. Each device asks for its next message or link, and waits until there is one. */
export class PushService {
  private devices = new Map<string, Device>()
  /** Messages that start the app, kept for devices that haven't registered yet. */
  private unclaimed: PushEntry[] = []

  register(token: string, account: { name: string }) {
    this.device(token).owner = account.name
  }

  /** Sends a message or link to one customer's devices, or to all devices. */
  send(entry: PushEntry, user?: string) {
    const receivers = [...this.devices.values()].filter(device => !user || device.owner === user)
    if (!receivers.length && entry.how === 'initial') this.unclaimed.push(entry)
    for (const device of receivers) {
      device.waiting.push(entry)
      device.wake?.()
    }
  }

  /** Returns the next message or link for a device. "initial" messages are only returned right after the app's start. */
  async next(token: string, hasJustStarted: boolean, request?: AbortSignal): Promise<PushEntry | undefined> {
    const device = this.device(token)
    const take = () => {
      const index = device.waiting.findIndex(entry => hasJustStarted || entry.how !== 'initial')
      return index < 0 ? undefined : device.waiting.splice(index, 1)[0]
    }
    if (hasJustStarted) device.waiting.push(...this.unclaimed.splice(0))
    const entry = take()
    // Doesn't wait right after the app's start: if the browser then reloaded the page, the next message would be lost.
    if (entry || hasJustStarted) return entry
    await new Promise<void>(resolve => {
      const timer = setTimeout(resolve, 25_000)
      device.wake = () => {
        clearTimeout(timer)
        resolve()
      }
    })
    // If the device has closed the connection in the meantime, keeps the message for its next request.
    return request?.aborted ? undefined : take()
  }

  /** Ends all waiting requests, so that the devices send new ones. */
  release() {
    for (const device of this.devices.values()) device.wake?.()
  }

  private device(token: string): Device {
    const known = this.devices.get(token) ?? { waiting: [] }
    this.devices.set(token, known)
    return known
  }
}
