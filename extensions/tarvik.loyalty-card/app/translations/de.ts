import type { en } from './en'

export const de: typeof en = {
  tapOnCardToFlipHint: 'Tippen Sie auf die Karte um sie zu drehen',
  transferTokenErrorMessage: 'Beim Laden der Kundenkarte ist leider ein Fehler aufgetreten. Bitte versuchen Sie es erneut.',
  cardQCode: { errorMessage: 'Fehler. Bitte erneut versuchen' },
  errorMessage: 'Es ist leider noch keine Kundenkarte vorhanden, bitte versuche es später nochmal',
}
