import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  missingPermissionsMessage: 'Bitte erlauben Sie den Zugriff in den Einstellungen Ihres Geräts',
}
