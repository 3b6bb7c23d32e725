import type { inviteFriends as english } from '../en/inviteFriends'

export const inviteFriends: typeof english = {
  friendInviteButtonPointText: {
    zero: 'Einladen',
    one: 'Einladen und {{count}} {{pointNameSingular}} sammeln',
    other: 'Einladen und {{count}} {{pointNamePlural}} sammeln',
  },
  friendInviteModalTitle: 'Lade Freunde ein!',
  friendInviteModalDescription:
    'Erzähl deinen Freunden von unserer App. Für jede Anmeldung mit deinem Einladungscode bekommst du {{inviterAcceptPoints}} {{pointNamePlural}}.',
  friendInviteModalButtonText: 'Einladung senden',
  friendInviteShareSubject: 'Einladung zur {{clientName}} App',
  friendInviteShareMessage: {
    zero: 'Hol dir die App und sammle Prämien. Dein Einladungscode: {{inviteCode}}',
    one: 'Hol dir die App und sammle Prämien. {{count}} {{pointNameSingular}} zum Start bekommst du mit diesem Einladungscode: {{inviteCode}}',
    other:
      'Hol dir die App und sammle Prämien. {{count}} {{pointNamePlural}} zum Start bekommst du mit diesem Einladungscode: {{inviteCode}}',
  },
  friendInviteRedeemModalTitle: {
    zero: 'Einladung einlösen!',
    one: '{{pointNamePlural}} für deine Einladung!',
    other: '{{pointNamePlural}} für deine Einladung!',
  },
  friendInviteRedeemModalDescription: {
    zero: 'Löse jetzt deine Einladung ein',
    one: 'Löse jetzt deine Einladung ein und hol dir {{count}} {{pointNameSingular}}. Gutgeschrieben wird, sobald du deine E-Mail-Adresse bestätigt hast.',
    other:
      'Löse jetzt deine Einladung ein und hol dir {{count}} {{pointNamePlural}}. Gutgeschrieben wird, sobald du deine E-Mail-Adresse bestätigt hast.',
  },
  friendInviteRedeemModalDescriptionDeviceUser: {
    zero: 'Löse jetzt deine Einladung ein',
    one: 'Löse jetzt deine Einladung ein und hol dir {{count}} {{pointNameSingular}}. Gutgeschrieben wird, sobald du dich registriert und deine E-Mail-Adresse bestätigt hast.',
    other:
      'Löse jetzt deine Einladung ein und hol dir {{count}} {{pointNamePlural}}. Gutgeschrieben wird, sobald du dich registriert und deine E-Mail-Adresse bestätigt hast.',
  },
  friendInviteRedeemModalButtonText: {
    zero: 'Einladung einlösen',
    one: '{{pointNamePlural}} holen',
    other: '{{pointNamePlural}} holen',
  },
  friendInviteRedeemPlacholderText: 'Einladungscode eingeben …',
  friendInviteRedeemValidationAlertTitle: 'Hinweis',
  friendInviteRedeemValidationAlertMessage: 'Bitte gib den Einladungscode ein!',
  friendInviteCongratsTitle: 'Danke',
  friendInviteCongratsText: 'Der Einladungscode wurde eingelöst',
  friendInviteCongratsWithPointsTitle: 'Gratulation',
  friendInviteCongratsWithPointsText: {
    one: 'Du hast {{count}} {{pointNameSingular}} gesammelt',
    other: 'Du hast {{count}} {{pointNamePlural}} gesammelt',
  },
  friendInviteCongratsNeedsEmailVerificationTitle: 'Hinweis',
  friendInviteCongratsNeedsEmailVerificationText:
    'Die Einladung wurde eingelöst. Bestätige noch deine E-Mail-Adresse, dann bekommst du deine {{pointNamePlural}}.',
  friendInviteCongratsNeedsSignupEmailVerificationTitle: 'Hinweis',
  friendInviteCongratsNeedsSignupEmailVerificationText:
    'Die Einladung wurde eingelöst. Registriere dich noch und bestätige deine E-Mail-Adresse, dann bekommst du deine {{pointNamePlural}}.',
  friendInviteCongratsNeedsPurchaseVerificationTitle: 'Hinweis',
  friendInviteCongratsNeedsPurchaseVerificationText:
    'Die Einladung wurde eingelöst. Deine {{pointNamePlural}} bekommst du nach deinem ersten Einkauf.',
  friendInviteScreen: {
    buttonText: 'Freunde einladen',
    navBarTitle: 'Freunde einladen',
    title: 'Einladen & {{pointNamePlural}} sammeln',
    text: 'Erzähl auch deinen Freunden von unserer App. Für jede Anmeldung bekommst du {{inviterAcceptPoints}} {{pointNamePlural}}.',
    errorTitle: 'Fehler',
    invalidInviteUrl: 'Der Einladungslink ist nicht eingerichtet.',
    noInviteCode: 'Dein Einladungscode konnte leider nicht geladen werden. Prüfe, ob du angemeldet bist, und starte die App neu.',
  },
}
