import type { AlertButton, AlertOptions } from './types'

export type OpenAlert = { id: number; title: string; message?: string; buttons: AlertButton[]; cancelable?: boolean }

let alerts: OpenAlert[] = []
let lastId = 0
const listeners = new Set<() => void>()

function replace(next: OpenAlert[]): void {
  alerts = next
  for (const listener of [...listeners]) listener()
}

/** One alert at a time, in the order they were asked for; one that nothing can draw yet waits here. */
export const alertQueue = {
  current: (): OpenAlert | null => alerts[0] ?? null,

  add(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
    lastId += 1
    const shown = buttons?.length ? buttons : [{ text: 'OK' }]
    // The way out is always in the same place.
    const ordered = [...shown].sort((a, b) => Number(b.style === 'cancel') - Number(a.style === 'cancel'))
    replace([...alerts, { id: lastId, title, message, buttons: ordered, cancelable: options?.cancelable }])
  },

  /** Closes the alert before the button's handler runs, so that the handler may ask for the next one. Without a button it is cancelled. */
  close(id: number, button?: AlertButton): void {
    const alert = alerts[0]
    if (alert?.id !== id) return
    const pressed = button ?? alert.buttons.find(({ style }) => style === 'cancel')
    replace(alerts.slice(1))
    pressed?.onPress?.()
  },

  clear: (): void => replace([]),

  subscribe(listener: () => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}
