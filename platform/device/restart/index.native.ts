import { reloadAppAsync } from 'expo'

/** Starts the app's scripts anew. State that must survive is stored before. */
export function restart(): void {
  void reloadAppAsync()
}

/** A phone has the whole app. */
export const canRestart = async (): Promise<boolean> => true
export const isOutdated = async (): Promise<boolean> => false
