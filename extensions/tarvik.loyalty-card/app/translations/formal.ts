import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  errorMessage: 'Es ist leider noch keine Kundenkarte vorhanden, bitte versuchen Sie es später nochmal',
}
