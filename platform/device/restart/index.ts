import { reloadAppAsync } from 'expo'

/** Starts the app's scripts anew; the page is loaded again in the browser. State that must survive is stored before. */
export function restart(): void {
  void reloadAppAsync()
}
