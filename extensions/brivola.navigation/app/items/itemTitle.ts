import type { Shortcut } from 'brivola.application/app/configuration/types'
import { I18n } from 'brivola.i18n/app/I18n'
import { ext } from '../names'

/** A title written as "i18n:" and one key is that key's text. */
export function getNavigationItemTitle(title = ''): string {
  const [prefix, key, ...rest] = title.split(':')
  if (prefix !== 'i18n' || key === undefined || rest.length) return title
  const path = ext(`baseItem.${key}`)
  return I18n.t(path, { defaultValue: path })
}

export const getShortcutTitle = (shortcut: Pick<Shortcut, 'title'>) => getNavigationItemTitle(shortcut.title)

/** A title set while the app runs wins over the client's texts, these over the configured title. */
export const titleOfItem = (shortcut: Shortcut, runTimeTitle?: string): string =>
  runTimeTitle || I18n.t(ext(`shortcuts.${shortcut.id}`), { defaultValue: getShortcutTitle(shortcut) })
