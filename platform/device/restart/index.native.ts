import { reloadAppAsync } from 'expo'

/** Restarts the JavaScript. Before calling it, store all state that must survive. */
export function restart(): void {
  void reloadAppAsync()
}

/** Always true, because the whole app is installed on the phone. */
export const canRestart = async (): Promise<boolean> => true
export const isOutdated = async (): Promise<boolean> => false
