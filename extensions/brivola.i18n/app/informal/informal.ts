type Texts = { [name: string]: string | Texts }

/**
 * Some German texts of the extensions say "Sie". In builds without `application.formal`, these versions with "du" replace them.
 */
const de: Texts = {
  'tarvik.auth': {
    tosNotAcceptedAlertText: 'Bitte akzeptiere unsere allgemeinen Nutzungsbedingungen und unsere Datenschutzerklärung',
    logoutAlertMessage:
      'Damit du die App weiter nutzen kannst, brauchen wir dein Einverständnis mit den Nutzungsbedingungen und der Datenschutzerklärung. Wenn du nicht zustimmst, kannst du dich abmelden',
    errorMessages: {
      emptyFields: 'Bitte fülle alle Felder korrekt aus',
      birthdayMaxAge: 'Das Alter ist ungültig. Du kannst nicht älter als 110 Jahre sein',
      genderRequired: 'Bitte wähle dein Geschlecht aus',
      emailOtpRequired:
        'Mit dieser App-Version kannst du dich leider nicht anmelden. Bitte aktualisiere die App und versuche es noch einmal.',
      magentoRequestError:
        'Die Anmeldung ist leider fehlgeschlagen, weil der Webshop nicht erreichbar war. Bitte versuche es noch einmal.',
      magentoResponseParseError:
        'Die Anmeldung ist leider fehlgeschlagen, weil der Webshop nicht erreichbar war. Bitte versuche es noch einmal.',
      passwordAlreadySet: 'Das Konto, das du verbinden möchtest, ist bereits mit einem anderen Konto verbunden',
    },
    validateSession: { alertText: 'Bitte melde dich noch einmal an!' },
    offlineAlert: {
      message:
        'Die App ist im Moment anscheinend nicht mit dem Internet verbunden. Du kannst sie trotzdem im Offline-Modus nutzen.',
    },
    languageAlert: {
      message:
        'Die Sprache der App ({{appLanguage}}) ist eine andere als die in deinem Profil ({{userLanguage}}). Möchtest du die Sprache der App jetzt ändern?',
    },
    gussedCountryAlert: {
      message: {
        default: 'Anscheinend bist du gerade in einem anderen Land: {{country}}.',
        CH: 'Bist du gerade in der Schweiz?',
      },
    },
    setupScreen: {
      setupText: 'In welchem Land möchtest du die App nutzen?',
      initialSetupText: 'Wähle das Land, in dem du die App hauptsächlich nutzen möchtest:',
      saveErrorMessage: 'Das ausgewählte Land konnte nicht gespeichert werden. Bitte versuche es später noch einmal.',
      refetchErrorMessage: 'Die benötigten Daten konnten nicht geladen werden. Bitte versuche es später noch einmal.',
      restartMessage: 'Du hast „{{country}}“ ausgewählt. Damit die Auswahl gilt, muss die App neu starten.',
    },
    appOutOfDateScreen: {
      description: 'Damit du die neuesten Funktionen nutzen kannst, installiere bitte die aktuelle App-Version.',
    },
    customLoginScreen: { emptyFieldsText: 'Bitte fülle alle Felder aus' },
    fraudScreen: {
      description: 'Dein Konto wurde wegen verdächtiger Aktivitäten gesperrt. Bitte melde dich bei uns, um es zu entsperren.',
    },
    maintenanceModeScreen: { description: 'Die App wird gerade gewartet. Bitte hab etwas Geduld.' },
    emailVerificationScreen: {
      description:
        'Bitte bestätige noch deine E-Mail-Adresse, dann geht es weiter. Wir haben dir eine E-Mail an {{email}} geschickt.',
      skippableDescription: {
        one: 'Wir haben dir eine E-Mail an {{email}} geschickt. Bitte bestätige deine Adresse innerhalb von {{days}} Tag nach deiner Registrierung.',
        other:
          'Wir haben dir eine E-Mail an {{email}} geschickt. Bitte bestätige deine Adresse innerhalb von {{days}} Tagen nach deiner Registrierung.',
      },
    },
    userMergeScreen: {
      description: 'Hast du schon eine Kundennummer? Dann gib sie jetzt ein und hol dir weitere Angebote und Vorteile.',
    },
    passwordResetScreen: {
      description: 'Gib deine E-Mail-Adresse ein. Wir schicken dir eine Anleitung, wie du dein Passwort zurücksetzt.',
      noEmailFoundErrorMessage: 'Zu dieser E-Mail-Adresse gibt es kein Konto. Bitte prüfe, ob du dich vertippt hast.',
      successMessage: 'Wir haben dir eine E-Mail an {{mail}} geschickt. Öffne sie, um dein Passwort zurückzusetzen.',
      errorMessage: 'Dein Passwort konnte nicht zurückgesetzt werden. Bitte versuche es noch einmal',
    },
    migrationScreen: { description: '<p>Hol dir jetzt die neue App. Alle deine Vorteile kommen mit.</p>' },
  },
  'tarvik.loyalty-card': {
    tapOnCardToFlipHint: 'Tippe auf die Karte, um sie zu drehen',
    transferTokenErrorMessage: 'Deine Kundenkarte konnte nicht geladen werden. Bitte versuche es noch einmal.',
  },
  'tarvik.loyalty': { errorMessages: { emptyFields: 'Bitte fülle alle Felder korrekt aus' } },
  'brivola.navigation': { androidExitMessage: 'Drücke die Zurück-Taste erneut, um zu beenden.' },
  'tarvik.invoice': {
    errorMessages: {
      rksvAddedToQueueTitle: 'Danke für deine Einsendung',
      rksvAddedToQueueText:
        'Der Beleg wurde erfolgreich erfasst und wird nun auf seine Gültigkeit überprüft. Du wirst über das Ergebnis benachrichtigt.',
      rksvAlreadyInQueueText:
        'Der Beleg wurde bereits erfasst und wird auf seine Gültigkeit überprüft. Du wirst über das Ergebnis benachrichtigt.',
    },
    receiptUploadSuccessDialogTitle: 'Danke für deine Einsendung',
    receiptUploadSuccessDialogText:
      'Der Beleg wurde erfolgreich hochgeladen und wird sobald wie möglich auf seine Gültigkeit überprüft. Danke für deine Geduld!',
    scanInvoiceScreen: {
      onboardingSlide2Text: 'Achte darauf, dass alle wichtigen Elemente gut lesbar sind',
      onboardingSlide3Text: 'Achte darauf, dass der Text gut lesbar ist',
    },
    receiptDetailsScreen: {
      vatRefundReceipt:
        'Der Beleg für diesen Einkauf kann nicht angezeigt werden. Die von dir ausgewählte Zahlungsart wird beim digitalen Kassenbon nicht unterstützt oder du hast eine Mehrwertsteuer-Rückerstattung erhalten.',
      receiptNotLoadedErrorMessage:
        'Ups. Der Beleg kann aktuell leider nicht angezeigt werden. Bitte versuche es später nochmal.',
    },
  },
  'tarvik.form-builder': { formSubmissionDetailScreen: { previousEntriesCaption: 'Deine Eingaben' } },
  'tarvik.firebase-phone-auth': {
    errorMessages: { phoneNumberNotValidText: 'Die von dir eingegebene Telefonnummer ist ungültig.' },
  },
  'tarvik.cms': {
    cmsCreateScreen: {
      errorMessage: 'Die Daten konnten leider nicht gespeichert werden. Bitte versuche es später erneut.',
    },
    cmsEditScreen: {
      errorMessage: 'Die Daten konnten leider nicht gespeichert werden. Bitte versuche es später erneut.',
    },
  },
}

export const informalTexts: { de: Texts } = { de }
