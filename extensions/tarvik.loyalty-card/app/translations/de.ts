import type { en } from './en'

export const de: typeof en = {
  tapOnCardToFlipHint: 'Tippe auf die Karte, um sie zu drehen',
  transferTokenErrorMessage: 'Deine Kundenkarte konnte nicht geladen werden. Bitte versuche es noch einmal.',
  cardQCode: { errorMessage: 'Fehler. Bitte erneut versuchen' },
  errorMessage: 'Es ist leider noch keine Kundenkarte vorhanden, bitte versuche es später nochmal',
}
