import type { en } from './en'

export const de: typeof en = {
  emailVerification: {
    verificationNeededTitle: 'E-Mail-Bestätigung erforderlich',
    verificationNeededMessage:
      'Um diese Funktion zu nutzen, bestätige bitte zuerst deine E-Mail-Adresse. Wir schicken dir jetzt eine Bestätigungsmail an die Adresse in deinem Konto.',
    cancleButtonText: 'Abbrechen',
    sendButtonText: 'Bestätigungsmail senden',
    verificationSentTitle: 'Bestätigungsmail gesendet',
    verificationSentMessage:
      'Wir haben die Bestätigungsmail an deine E-Mail-Adresse ({{email}}) geschickt. Öffne bitte die Mail und klicke auf den Link darin. Danach kannst du in der App wie gewohnt weitermachen.',
    verificationErrorTitle: 'Fehler',
    verificationErrorMessage:
      'Leider konnten wir die Bestätigungsmail nicht an deine E-Mail-Adresse ({{email}}) schicken. Bitte versuche es später noch einmal.',
  },
  vrelIntroSlider: {
    onboardingNextLabel: 'Weiter',
    onboardingSkipLabel: 'Überspringen',
    onboardingPreviousLabel: 'Zurück',
    onboardingDoneLabel: 'Los geht’s',
  },
  termsComponent: {
    tosModalTitle: 'Teilnahmebedingungen',
    acceptTosButtonText: 'Jetzt Teilnehmen',
    tosModalRejectText: 'Ablehnen',
    acceptTermsText: '<p>Ich habe die Teilnahmebedingungen gelesen und stimme ihnen zu</p>',
    tosNotAcceptedText: 'Bitte stimme zuerst den Teilnahmebedingungen zu',
  },
  genericFilter: {
    searchFilterPlaceholder: 'Suchen…',
    rangeFilterMinPlaceholder: 'min',
    rangeFilterMaxPlaceholder: 'max',
    confirmFilterButtonText: 'Filter anwenden',
    resetFilterText: 'Zurücksetzen',
  },
  genericSort: {
    title: 'Sortierung',
    resetButtonText: 'Zurücksetzen',
    orderFields: { ascendingLabel: 'Aufsteigend', descendingLabel: 'Absteigend' },
  },
  copyToClipboard: { copiedText: 'Inhalt kopiert' },
  fileDownload: {
    androidDownloadButton: 'Herunterladen',
    androidShareButton: 'Teilen',
    androidCancelButton: 'Abbrechen',
    successMessage: 'Datei heruntergeladen',
    errorMessage: 'Download fehlgeschlagen',
    permissionMissing: 'Download fehlgeschlagen: Keine Berechtigung',
    fileShareTitle: 'Datei teilen',
  },
  featureSlider: {
    notification: {
      title: 'Benachrichtigungen aktivieren',
      description: 'Erfahre als Erstes von neuen Prämien und sammle {{pointNamePlural}}.',
      buttonLabel: 'Aktivieren',
    },
    friendInviteCode: {
      title: 'Hat dich jemand eingeladen?',
      description: 'Gib hier den Code ein, den du bekommen hast!',
      buttonLabel: 'Code eingeben',
    },
    signup: {
      title: 'Registriere dich und sichere dein Konto',
      description: 'So behältst du dein Konto auch auf einem neuen Gerät.',
      buttonLabel: 'Registrieren',
    },
    friendInvite: {
      title: 'Lade Freunde und Familie ein und erhalte {{pointNamePlural}}',
      description: 'Erzähle Freunden und Familie von der App und erhalte für jede Anmeldung {{pointNamePlural}}!',
      buttonLabel: 'Einladen',
    },
  },
  htmlToggle: { showMoreText: 'Mehr anzeigen', showLessText: 'Weniger anzeigen' },
  onlineAlert: {
    title: 'Info',
    message: 'Die App ist wieder online. Jetzt neu starten, um alles zu sehen?',
    yesButtonLabel: 'Ja',
    noButtonLabel: 'Nein',
  },
  accessibility: {
    bannerSwiperLabel: 'Banner',
    backButtonLabel: 'Zurück',
    nextButtonLabel: 'Weiter',
    headerCloseButtonLabel: 'Schließen',
    clearButtonLabel: 'Text löschen',
    refreshButtonLabel: 'Aktualisieren',
    playButtonLabel: 'Abspielen',
    loadingLabel: 'Wird geladen',
    shareButtonLabel: 'Teilen',
  },
  closeKeyboardText: 'Fertig',
  viewOnText: 'Auf {{host}} ansehen',
  videoFailedMessage: 'Das Video lässt sich gerade nicht abspielen.',
  device: {
    openInNewTab: 'In neuem Tab öffnen',
    copied: 'In die Zwischenablage kopiert',
    browserPermissions: 'Die Berechtigung lässt sich in den Website-Einstellungen des Browsers ändern, neben der Adresse.',
    downloading: 'Wird heruntergeladen ...',
    storageNeeded: 'Zum Herunterladen braucht die App Zugriff auf den Speicher.',
  },
}
