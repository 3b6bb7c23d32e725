import { storage } from '@app/device/storage'
import { restartApp } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'

/** Keeps the language for the next start; false when it could not be stored. */
export async function storeAppLocale(locale: string): Promise<boolean> {
  try {
    await storage.multiSet([
      ['selected_locale', locale],
      ['language_changed', 'yes'],
    ])
  } catch {
    console.warn('"selected_locale" and "language_changed" could not be stored: the app keeps its language.')
    return false
  }
  return true
}

/** Restarts the app in another language. A language that could not be stored would be asked for again after every restart: then there is none, and the answer is false. */
export async function changeAppLocale(locale: string): Promise<boolean> {
  if (!(await storeAppLocale(locale))) return false
  getStore().dispatch(restartApp())
  return true
}
