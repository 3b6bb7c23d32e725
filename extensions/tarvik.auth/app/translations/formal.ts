import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  alreadySignedInText: 'Sie sind schon angemeldet.',
  tosNotAcceptedAlertText: 'Sie müssen unsere allgemeinen Nutzungsbedingungen und unsere Datenschutzerklärung akzeptieren',
  logoutAlertMessage:
    'Um die App weiter nutzen zu können, müssen Sie die Nutzungsbedingungen und die Datenschutzerklärung akzeptieren. Wenn Sie nicht zustimmen, können Sie sich abmelden',
  requireBirthdayText: 'Wir benötigen Ihren Geburtstag für Ihr Konto.',
  requireEmailText: 'Wir benötigen Ihre E-Mail-Adresse, um Ihr Konto zu sichern.',
  requireGenderText: 'Wir benötigen Ihr Geschlecht, um Sie richtig anzusprechen.',
  tokenErrorMessage: 'Die Anmeldung mit Facebook ist fehlgeschlagen. Bitte versuchen Sie es noch einmal.',
  errorMessages: {
    phoneNumberTaken:
      'Zu dieser Telefonnummer gibt es schon ein Konto. Geben Sie eine andere Nummer ein, oder melden Sie sich mit dem anderen Konto an.',
    hasFirstPassword:
      'Zu dieser E-Mail-Adresse gibt es schon ein Konto. Wenn Sie es eben angelegt haben, gilt das Passwort, das Sie zuerst gewählt haben.',
    emptyFields: 'Bitte füllen Sie alle Felder korrekt aus',
    birthdayMaxAge: 'Das Alter ist ungültig. Sie können nicht älter als 110 Jahre sein',
    genderRequired: 'Bitte wählen Sie Ihr Geschlecht aus',
    badEmailAddress: 'Bitte geben Sie eine gültige E-Mail-Adresse ein',
    tosMissing: 'Bitte stimmen Sie den allgemeinen Teilnahmebedingungen und den Datenschutzbestimmungen zu.',
    emailOtpRequired:
      'Leider kann die Anmeldung mit der aktuellen App-Version nicht durchgeführt werden. Bitte aktualisieren Sie Ihre App auf die neueste Version und versuchen Sie die Anmeldung erneut.',
    unverifiedEmail:
      'Die angegebene E-Mail-Adresse ist bereits mit einem anderen Benutzerkonto registriert. Bitte verwenden Sie eine andere E-Mail-Adresse oder melden Sie sich mit dem bestehenden Konto an. Wenn Sie keinen Zugriff auf das bestehende Konto haben, wenden Sie sich bitte an den Support.',
    magentoRequestError:
      'Leider ist die Anmeldung fehlgeschlagen. Die Kommunikation mit dem Webshop war nicht erfolgreich. Bitte versuchen Sie die Anmeldung erneut.',
    magentoResponseParseError:
      'Leider ist die Anmeldung fehlgeschlagen. Die Kommunikation mit dem Webshop war nicht erfolgreich. Bitte versuchen Sie die Anmeldung erneut.',
  },
  validateSession: {
    alertText: 'Bitte melden Sie sich erneut an!',
    typedHint: 'Was Sie geschrieben haben, geht dabei verloren. Kopieren Sie es vorher.',
  },
  offlineAlert: {
    message:
      'Die App ist im Moment anscheinend nicht mit dem Internet verbunden. Sie können die App trotzdem im Offline-Modus nutzen.',
  },
  languageAlert: {
    message:
      'Die aktuelle Sprache der App ({{appLanguage}}) stimmt nicht mit der Sprache in Ihrem Benutzerprofil ({{userLanguage}}) überein. Möchten Sie die Sprache der App jetzt ändern?',
  },
  gussedCountryAlert: {
    message: {
      default: 'Anscheinend sind Sie gerade in einem anderen Land: {{country}}.',
      CH: 'Befinden Sie sich aktuell in der Schweiz?',
    },
  },
  setupScreen: {
    setupText: 'In welchem Land möchten Sie die App nutzen?',
    initialSetupText: 'Wählen Sie das Land, in dem Sie die App hauptsächlich nutzen möchten:',
    saveErrorMessage: 'Das ausgewählte Land konnte nicht gespeichert werden. Bitte versuchen Sie es später erneut.',
    refetchErrorMessage: 'Die benötigten Daten konnten nicht geladen werden. Bitte versuchen Sie es später erneut.',
    restartMessage: 'Sie haben „{{country}}“ ausgewählt. Damit die Auswahl gilt, muss die App neu starten.',
  },
  loginScreen: {
    alreadyHaveAnAccount: 'Haben Sie schon ein Konto?',
    offlineModeMessage: 'Bitte stellen Sie eine Verbindung zum Internet her und starten Sie die App neu.',
  },
  deviceLogin: {
    consentScreen: {
      title: 'Bevor Sie starten, müssen Sie die Nutzungsbedingungen akzeptieren',
    },
    connectionErrorModal: {
      description: 'Es gab einen Verbindungsfehler. Bitte prüfen Sie Ihre Verbindung und versuchen Sie es später noch einmal.',
    },
    keychainNotAccessibleError: {
      description:
        'Die Kennung Ihres Geräts konnte nicht gespeichert werden. Bitte melden Sie den Fehler und versuchen Sie es später noch einmal.',
    },
    loginConfirmationModal: {
      message:
        'Wenn Sie sich mit einem bestehenden Konto anmelden, verlieren Sie den Zugriff auf alle Daten, die derzeit auf diesem Gerät gespeichert sind. Stattdessen machen Sie mit dem Konto weiter, mit dem Sie sich anmelden. Möchten Sie fortfahren?',
    },
  },
  profileHeader: {
    deviceUserMessage: 'Registrieren Sie sich jetzt, um Ihre {{pointNamePlural}} zu sichern!',
  },
  loginFlow: {
    codeOffer: {
      message:
        'Zu dieser E-Mail-Adresse gibt es schon ein Konto. Wir können Ihnen einen Code schicken, mit dem Sie sich anmelden.',
    },
    identifierScreenDescription: 'Bitte melden Sie sich mit Ihrer E-Mail-Adresse oder Telefonnummer an.',
    identifierScreenDescriptionEmail: 'Bitte melden Sie sich mit Ihrer E-Mail-Adresse an.',
    identifierScreenDescriptionPhoneNumber: 'Bitte melden Sie sich mit Ihrer Telefonnummer an.',
    noWayInText: 'Die Anmeldung ist gerade nicht möglich. Bitte versuchen Sie es später noch einmal.',
    typedEmailText: 'Sie registrieren sich mit {{email}}.',
    userLoginScreenDescription: 'Geben Sie zum Anmelden Ihr Passwort ein oder fordern Sie einen Code an.',
    phoneOtpScreenDescription: 'Wir haben einen Code an Ihre Telefonnummer geschickt.',
    entryRegisterScreenDescription:
      'Anscheinend kennen wir Sie noch nicht.\n\nMöchten Sie sich registrieren und die Vorteile des Treueclubs genießen?',
    entryVerificationScreenDescription: 'Ihr Konto ist bereit, es fehlen nur noch ein paar Angaben.',
    addressDataSectionDescription: 'Wenn Sie Ihre Adresse angeben, können wir Ihnen Aktionen in Ihrer Nähe anbieten.',
    fraudAlertTitle: 'Sie haben auf diesem Gerät bereits ein Konto erstellt',
    fraudAlertMessage:
      'Sie dürfen höchstens 1 Konto pro Gerät erstellen. Bitte melden Sie sich mit Ihrem bestehenden Konto an. Vielleicht haben Sie eine andere E-Mail-Adresse verwendet.\n\nWenn Sie trotzdem ein neues Konto erstellen, können Ihre Konten gesperrt werden',
    verificationModeLogoutButton: {
      alertMessage:
        'Um die App weiter nutzen zu können, füllen Sie bitte die Pflichtfelder aus oder stimmen Sie den rechtlichen Bedingungen zu.',
    },
  },
  appleSignInButton: {
    unexpectedAuthErrorText: 'Ein unerwarteter Fehler ist aufgetreten. Bitte versuchen Sie es noch einmal',
    appleAuthFailedError: 'Der Login ist fehlgeschlagen. Bitte versuchen Sie es noch einmal',
    appleAuthInvalidResponseError: 'Der Login ist fehlgeschlagen. Bitte versuchen Sie es noch einmal',
    appleAuthNotHandledError: 'Der Login ist fehlgeschlagen. Bitte versuchen Sie es noch einmal',
    appleAuthUnknownError: 'Der Login ist fehlgeschlagen. Bitte versuchen Sie es noch einmal',
  },
  appOutOfDateScreen: {
    description:
      'Um unsere App weiterhin mit den neuesten Funktionen nutzen zu können, installieren Sie bitte die aktuelle App-Version.',
  },
  customLoginScreen: { emptyFieldsText: 'Bitte füllen Sie alle Felder aus' },
  fraudScreen: {
    description:
      'Ihr Konto wurde aufgrund verdächtiger Aktivitäten gesperrt. Bitte kontaktieren Sie uns, um Ihr Konto zu entsperren.',
  },
  maintenanceModeScreen: { description: 'Die App wird derzeit gewartet. Bitte haben Sie etwas Geduld.' },
  cardLoginScreen: {
    infoText:
      'Registrieren Sie sich kostenlos und nutzen Sie Ihre digitale Kundenkarte mit ihren Angeboten, Coupons und Gutscheinen.',
  },
  registerScreen: {
    customUserFieldRequirementMessage: 'Bitte geben Sie zuerst Ihre E-Mail-Adresse an',
    knownAccountMessage: 'Zu diesen Angaben gab es schon ein Konto. Sie sind jetzt damit angemeldet.',
  },
  friendInviteCodeAlert: {
    text: 'Der eingegebene Einladungscode ist ungültig. Bitte geben Sie einen gültigen Code ein. Sie können auch fortfahren, ohne von einem Freund eingeladen worden zu sein.',
  },
  userMergeScreen: {
    description:
      'Falls Sie bereits eine Kundennummer haben, geben Sie sie jetzt ein und erhalten Sie weitere Angebote und Vorteile.',
  },
  passwordResetScreen: {
    description:
      'Geben Sie Ihre E-Mail-Adresse ein. Wir senden Ihnen eine E-Mail mit einer Anleitung zum Zurücksetzen Ihres Passworts.',
    noEmailFoundErrorMessage:
      'Es wurde kein Konto mit der angegebenen E-Mail-Adresse gefunden. Bitte stellen Sie sicher, dass ein Konto mit dieser E-Mail-Adresse existiert.',
    successMessage:
      'Wir haben eine E-Mail an {{mail}} gesendet. Bitte öffnen Sie die E-Mail in Ihrem E-Mail-Programm, um Ihr Passwort zurückzusetzen.',
    errorMessage: 'Beim Zurücksetzen Ihres Passworts ist ein Fehler aufgetreten. Bitte versuchen Sie es erneut',
  },
  magicLinkModal: {
    tosTitle: 'Bitte akzeptieren Sie die Nutzungsbedingungen',
    tosDescription: 'Um die App zu nutzen, müssen Sie die Nutzungsbedingungen und die Datenschutzerklärung akzeptieren',
    loginErrorMessage:
      'Leider ist die Anmeldung fehlgeschlagen. Bitte kopieren Sie den 6-stelligen Code aus Ihrer E-Mail und fügen Sie ihn hier ein.',
    signedInMessage: 'Der Link hat Sie als {{account}} angemeldet. Ist das nicht Ihr Konto, dann melden Sie sich bitte ab.',
  },
  emailVerificationScreen: {
    description:
      'Um die App weiter nutzen zu können, müssen Sie Ihre E-Mail-Adresse bestätigen. Wir haben Ihnen eine Bestätigungs-E-Mail an {{email}} gesendet.',
    skippableDescription: {
      one: 'Wir haben Ihnen eine Bestätigungs-E-Mail an {{email}} gesendet. Bitte bestätigen Sie Ihre E-Mail-Adresse innerhalb von {{days}} Tag nach Ihrer Registrierung.',
      other:
        'Wir haben Ihnen eine Bestätigungs-E-Mail an {{email}} gesendet. Bitte bestätigen Sie Ihre E-Mail-Adresse innerhalb von {{days}} Tagen nach Ihrer Registrierung.',
    },
    notVerifiedMessage:
      'Öffnen Sie bitte die E-Mail an {{email}} und drücken Sie auf den Link darin. Vielleicht liegt sie im Spam-Ordner.',
  },
  otpScreen: {
    description: 'Wir schicken einen Code an diese Adresse. Sie geben ihn im nächsten Schritt ein.',
    verificationTitle: 'Geben Sie Ihren Code ein',
    verificationCodeAdditionalText:
      'Wir haben den Code an Ihre E-Mail-Adresse geschickt. Wenn Sie keine E-Mail erhalten, prüfen Sie bitte die eingegebene Adresse.',
  },
  migrationScreen: { description: '<p>Nutzen Sie jetzt die neue App und profitieren Sie wie bisher von allen Vorteilen.</p>' },
}
