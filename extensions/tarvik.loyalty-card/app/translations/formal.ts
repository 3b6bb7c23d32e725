import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  tapOnCardToFlipHint: 'Tippen Sie auf die Karte um sie zu drehen',
  transferTokenErrorMessage: 'Beim Laden der Kundenkarte ist leider ein Fehler aufgetreten. Bitte versuchen Sie es erneut.',
  errorMessage: 'Es ist leider noch keine Kundenkarte vorhanden, bitte versuchen Sie es später nochmal',
}
