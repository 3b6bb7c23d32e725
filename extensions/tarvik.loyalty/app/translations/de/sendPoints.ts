import type { sendPoints as english } from '../en/sendPoints'

export const sendPoints: typeof english = {
  sendPointsScreen: {
    title: 'Verschenke deine {{pointNamePlural}} an Freunde',
    text: 'Schick deinem Freund den Link. Er installiert die App, registriert sich und bekommt deine {{pointNamePlural}}.',
    input: {
      label: 'Wie viele möchtest du senden?',
      points: '{{pointNamePlural}}',
      caption: 'Du hast {{points}} {{pointNamePlural}}',
    },
    error: {
      title: 'Fehler',
      message: 'Die {{pointNamePlural}} konnten nicht gesendet werden',
      BELOW_MINIMUM_REQUIRED: {
        one: 'Du musst mindestens {{minPointsToSend}} {{pointNameSingular}} senden',
        other: 'Du musst mindestens {{minPointsToSend}} {{pointNamePlural}} senden',
      },
      NOT_ENOUGH_POINTS: 'Du hast nicht genug {{pointNamePlural}}',
      NOT_ENOUGH_REMAINING_POINTS: {
        one: 'Auf deinem Konto muss mindestens {{minPointsLeft}} {{pointNameSingular}} bleiben',
        other: 'Auf deinem Konto müssen mindestens {{minPointsLeft}} {{pointNamePlural}} bleiben',
      },
    },
    button: '{{pointNamePlural}} senden',
    share: {
      title: '{{pointNamePlural}} empfangen',
      message: {
        one: 'Ich schenke dir {{pointNamePlural}}. Öffne den Link und hol dir {{points}} {{pointNameSingular}}.',
        other: 'Ich schenke dir {{pointNamePlural}}. Öffne den Link und hol dir {{points}} {{pointNamePlural}}.',
      },
    },
    item: {
      points: '{{pointNamePlural}}: {{points}}',
      status: { AVAILABLE: 'verfügbar', REDEEMED: 'eingelöst', EXPIRED: 'abgelaufen' },
      share: 'Teilen',
      validFor: 'noch {{timeValid}}',
      redeemedOn: 'am {{invalidationDate}}',
    },
    list: {
      title: 'Gesendete {{pointNamePlural}}',
      empty: 'Noch keine {{pointNamePlural}} gesendet',
      error: 'Die Daten konnten nicht geladen werden',
      retry: 'Erneut versuchen',
    },
    confirmDialog: {
      title: '',
      text: 'Die ausgewählten {{pointNamePlural}} werden von deinem Konto abgezogen. Du bekommst einen Link, den du teilen kannst. Möchtest du weitermachen?',
      confirm: 'Weiter',
      cancel: 'Abbrechen',
    },
  },
  transferPointsModal: {
    successTitle: {
      zero: '{{points}} {{pointNamePlural}} erhalten',
      one: '{{points}} {{pointNameSingular}} erhalten',
      other: '{{points}} {{pointNamePlural}} erhalten',
    },
    successMessage: {
      zero: 'Gratulation! Du hast {{points}} {{pointNamePlural}} bekommen. Sie werden jetzt deinem Konto gutgeschrieben.',
      one: 'Gratulation! Du hast {{points}} {{pointNameSingular}} bekommen. Die Gutschrift kommt jetzt auf dein Konto.',
      other: 'Gratulation! Du hast {{points}} {{pointNamePlural}} bekommen. Sie werden jetzt deinem Konto gutgeschrieben.',
    },
    successButtonText: 'Weiter',
    loadingTitle: 'Dein Link wird geprüft …',
    loadingMessage: 'Einen Moment bitte.',
    errorTitle: 'Fehler',
    errorMessage: 'Es ist ein unerwarteter Fehler aufgetreten. Bitte versuche es später noch einmal.',
    redeemedTitle: 'Link schon eingelöst',
    redeemedMessage: 'Dieser Link wurde schon verwendet. Du hast keine {{pointNamePlural}} bekommen.',
    expiredTitle: 'Link abgelaufen',
    expiredMessage:
      'Dieser Link ist abgelaufen. Du hast keine {{pointNamePlural}} bekommen. Bitte den Absender um einen neuen Link.',
    ownLinkTitle: 'Das ist dein eigener Link',
    ownLinkMessage: '{{pointNamePlural}}, die du selbst gesendet hast, kannst du nicht einlösen.',
    errorButtonText: 'OK',
  },
}
