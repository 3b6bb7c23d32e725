import { reloadAppAsync } from 'expo'

/** Restarts the JavaScript. Before calling it, store all state that must survive. */
export function restart(): void {
  void reloadAppAsync()
}

/** Always true. Only browsers need a connection to restart the app, because they load it from the server. */
export const canRestart = async (): Promise<boolean> => true
export const isOutdated = async (): Promise<boolean> => false
