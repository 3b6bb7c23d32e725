import type { AlertButton, AlertOptions } from './types'

export type OpenAlert = { id: number; title: string; message?: string; buttons: AlertButton[]; cancelable?: boolean }

let alerts: OpenAlert[] = []
let lastId = 0
const listeners = new Set<() => void>()

function replace(next: OpenAlert[]): void {
  alerts = next
  for (const listener of [...listeners]) listener()
}

/** Shows one alert at a time, in the order of the calls. In browsers, alerts wait here until `AlertHost` is mounted. */
export const alertQueue = {
  current: (): OpenAlert | null => alerts[0] ?? null,

  add(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
    lastId += 1
    const shown = buttons?.length ? buttons : [{ text: 'OK' }]
    // In every alert, the cancel button comes first.
    const ordered = [...shown].sort((a, b) => Number(b.style === 'cancel') - Number(a.style === 'cancel'))
    replace([...alerts, { id: lastId, title, message, buttons: ordered, cancelable: options?.cancelable }])
  },

  /**
   * Closes the alert, then calls the handler of the pressed button, which may open another alert. If no button was pressed, calls
   * the handler of the cancel button.
   */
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
