import { reloadAppAsync } from 'expo'

/** Restarts the JavaScript. Store state that must survive before calling it. */
export function restart(): void {
  void reloadAppAsync()
}

/** Always possible, because phones have the whole app installed. */
export const canRestart = async (): Promise<boolean> => true
export const isOutdated = async (): Promise<boolean> => false
