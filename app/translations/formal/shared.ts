export const shared = {
  'tarvik.vrelmont': {
    'emailVerification.verificationNeededMessage':
      'Um diese Funktion zu nutzen, bestätigen Sie bitte zuerst Ihre E-Mail-Adresse. Wir schicken Ihnen jetzt eine Bestätigungsmail an die Adresse in Ihrem Konto.',
    'emailVerification.verificationSentMessage':
      'Wir haben die Bestätigungsmail an Ihre E-Mail-Adresse ({{email}}) geschickt. Öffnen Sie bitte die Mail und klicken Sie auf den Link darin. Danach können Sie in der App wie gewohnt weitermachen.',
    'emailVerification.verificationErrorMessage':
      'Leider konnten wir die Bestätigungsmail nicht an Ihre E-Mail-Adresse ({{email}}) schicken. Bitte versuchen Sie es später noch einmal.',
    'termsComponent.tosNotAcceptedText': 'Bitte stimmen Sie zuerst den Teilnahmebedingungen zu',
    'featureSlider.notification.description': 'Erfahren Sie als Erstes von neuen Prämien und sammeln Sie {{pointNamePlural}}.',
    'featureSlider.friendInviteCode.title': 'Hat Sie jemand eingeladen?',
    'featureSlider.friendInviteCode.description': 'Geben Sie hier den Code ein, den Sie bekommen haben!',
    'featureSlider.signup.title': 'Registrieren Sie sich und sichern Sie Ihr Konto',
    'featureSlider.signup.description': 'So behalten Sie Ihr Konto auch auf einem neuen Gerät.',
    'featureSlider.friendInvite.title': 'Laden Sie Freunde und Familie ein und erhalten Sie {{pointNamePlural}}',
    'featureSlider.friendInvite.description':
      'Erzählen Sie Freunden und Familie von der App und erhalten Sie für jede Anmeldung {{pointNamePlural}}!',
    'onlineAlert.message': 'Die App ist wieder online. Möchten Sie in den Online-Modus wechseln?',
  },
  'tarvik.loyalty-card': {
    errorMessage: 'Es ist leider noch keine Kundenkarte vorhanden, bitte versuchen Sie es später nochmal',
  },
  'brivola.application': {
    'preview.pushGroupsPreviewAlertMessage':
      'In der Vorschau gibt es keine Push-Nachrichten. Sie sehen die Gruppen, können sie aber nicht abonnieren. In der fertigen App funktioniert alles.',
    'preview.noContentErrorMessage': 'Bitte legen Sie Inhalte an und laden Sie die App neu.',
    emptyListMessage: 'Wir haben nichts gefunden, das wir Ihnen zeigen können.',
    networkErrorMessage: 'Keine Internetverbindung. Bitte prüfen Sie Ihr Netzwerk.',
  },
  'brivola.permissions': {
    missingPermissionsMessage: 'Bitte erlauben Sie den Zugriff in den Einstellungen Ihres Geräts',
  },
}
