import type { redeemCode as english } from '../en/redeemCode'

export const redeemCode: typeof english = {
  couponRedeemModal: { processingText: 'Code wird eingelöst …' },
  congratsWithReward: {
    title: 'Gratulation',
    description: 'Der Code wurde eingelöst und du hast eine Prämie bekommen',
    buttonText: 'Zur Prämie',
  },
  redeemCouponActionTitle: 'Hinweis',
  couponLimitReachedDialogTitle: 'Limit erreicht',
  couponLimitReachedDialogText: 'Du hast im Moment die erlaubte Anzahl an Scans erreicht',
  couponLimitReachedWithTimeWaitDialogText: {
    zero: 'Du hast das Limit an Scans erreicht. Der nächste Scan ist in {{waitTime}} Stunden möglich.',
    one: 'Du hast das Limit an Scans erreicht. Der nächste Scan ist in {{count}} Tag und {{waitTime}} Stunden möglich.',
    other: 'Du hast das Limit an Scans erreicht. Der nächste Scan ist in {{count}} Tagen und {{waitTime}} Stunden möglich.',
  },
  friendInviteCodeInvalid: 'Der eingegebene Einladungscode ist leider falsch',
  friendInviteMissingCode: 'Beim Einlösen des Einladungscodes ist leider ein Fehler aufgetreten',
  friendInviteCannotRedeem: {
    one: 'Das Einlösen des Einladungscodes ist leider nicht mehr möglich. Insgesamt kann nur 1 Einladungscode innerhalb der ersten 24h nach der Registrierung eingelöst werden.',
    other:
      'Das Einlösen des Einladungscodes ist leider nicht mehr möglich. Insgesamt kann nur 1 Einladungscode innerhalb der ersten {{count}} Tage nach der Registrierung eingelöst werden.',
  },
  errorMessages: {
    userBlocked: 'Du wurdest aufgrund ungültiger Belege blockiert.',
    throttleLimitReached: 'Du kannst vorübergehend keine weiteren Belege scannen.',
    couponThrottleLimitReached: 'Du kannst vorübergehend keine weiteren Codes scannen.',
    bountyAlreadyParticipated: 'Du nimmst bereits an dem Gewinnspiel teil',
    bountyNotParticipated: 'Du bist leider nicht berechtigt an dem Gewinnspiel teilzunehmen',
    checkinThrottleLimitReached: 'Du kannst nur einmal pro Tag einchecken',
    unexpectedError: 'Unerwarteter Fehler',
    alreadyRedeemed: 'Der Beleg wurde schon eingelöst',
    cashboxNotFound: 'Der Beleg ist mit keiner gültigen Kasse verknüpft',
    invalidSignature: 'Der Beleg ist leider nicht gültig',
    rksvVerifyException: 'Es ist ein unerwarteter Fehler bei der Überprüfung des Belegs aufgetreten',
    notValid: 'Der Beleg konnte nicht auf seine Gültigkeit überprüft werden',
    couponDoesNotExist: 'Der eingegebene Code existiert nicht',
    couponAlreadyRedeemed: 'Der Code wurde schon eingelöst',
    invalidPassword: 'Das neue Passwort muss mindestens aus 8 Zeichen bestehen',
    missingPasswordParams: 'Es ist ein Fehler aufgetreten',
    newPasswordsNoMatch: 'Die neuen Passwörter stimmen nicht überein',
    incorrectCurrentPassword: 'Das aktuelle Passwort wurde nicht richtig eingegeben',
    emptyFields: 'Bitte füllen Sie alle Felder korrekt aus',
    couponNotActive: 'Der eingegebene Code ist nicht mehr gültig',
    checkinBeaconNotFound: 'Unbekannter Beacon',
    checkinNotEnabled: 'Checkin Funktion nicht aktiviert',
    couponNotValid: 'Der eingegebene Code ist abgelaufen',
    couponNotGiven: 'Bitte Code eingeben',
    couponBackendFaultyCredentilas:
      'Beim Einlösen des QR Codes ist leider ein unerwarteter Fehler aufgetreten. Die Zugangsdaten für die Validierung konnten nicht gefunden werden.',
    couponBackendFailedRequest:
      'Beim Einlösen des QR Codes ist leider ein unerwarteter Fehler aufgetreten. Die Anfrage zur Validierung konnten nicht Verarbeitet werden.',
    couponBackendFaultyConfig:
      'Beim Einlösen des QR Codes ist leider ein unerwarteter Fehler aufgetreten. Die Konfiguration für die Validierung konnte nicht geladen werden.',
    couponBackendNoMatchingBundle:
      'Beim Einlösen des QR Codes ist leider ein unerwarteter Fehler aufgetreten. Die Validierung konnte leider keinen passenden Artikel finden.',
  },
  errorTitles: {
    statusCode400: 'Hinweis',
    unexpectedError: 'Fehler',
    throttleLimitReached: 'Hinweis',
    checkinThrottleLimitReached: 'Hinweis',
    couponNotValid: 'Hinweis',
    alreadyRedeemed: 'Hinweis',
    emptyFields: 'Hinweis',
    cannotRedeemInviteCode: 'Hinweis',
    inviteCodeInvalid: 'Hinweis',
  },
}
