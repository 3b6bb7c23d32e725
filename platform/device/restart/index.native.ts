import { reloadAppAsync } from 'expo'

/** Starts the app's scripts anew. State that must survive is stored before. */
export function restart(): void {
  void reloadAppAsync()
}
