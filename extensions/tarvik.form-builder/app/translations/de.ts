export const de = {
  errorTitles: { unexpectedError: 'Fehler', requiredFieldsMissing: 'Fehler', invalidEmailAddress: 'Fehler' },
  errorMessages: {
    unexpectedError: 'Unerwarteter Fehler.',
    requiredFieldsMissing: 'Es sind nicht alle benötigten Felder ausgefüllt.',
    invalidEmailAddress: 'Die E-Mail-Adresse ist nicht gültig.',
  },
  formScreen: {
    previousSubmissionsCaption: 'Vergangene Einsendungen',
    requiredFieldAlertText: 'Mit * gekennzeichnete Felder sind Pflichtfelder',
    sendButtonText: 'Senden',
    empty: 'Es ist kein Formular verfügbar',
    submitSuccessTitle: 'Vielen Dank',
    submitSuccessMessage: 'Das Formular wurde erfolgreich gesendet',
    maybeSentMessage:
      'Vielleicht ist das Formular trotzdem angekommen. Sieh bei deinen vergangenen Einsendungen nach, bevor du es noch einmal sendest.',
    maybeSentUnseenMessage: 'Vielleicht ist das Formular trotzdem angekommen.',
    addPhotoButtonText: 'Foto hinzufügen',
    addMorePhotosButtonText: 'Weiteres Foto hinzufügen',
    maxPhotosButtonText: {
      one: 'Du kannst nur {{limit}} Foto hinzufügen!',
      other: 'Du kannst nur {{limit}} Fotos hinzufügen!',
    },
  },
  formSubmissionDetailScreen: { previousEntriesCaption: 'Deine Eingaben' },
  imagePicker: {
    takePhotoButtonTitle: 'Kamera',
    chooseFromLibraryButtonTitle: 'Fotomediathek',
    cancelButtonTitle: 'Abbrechen',
    permissionDenied: {
      title: 'Keine Berechtigung',
      text: 'Die App darf die Kamera nicht verwenden. Fotos aus der Fotomediathek sind trotzdem möglich.',
    },
  },
  imageInput: {
    errorTitle: 'Fehler',
    errorMessage: 'Bei der Auswahl eines Bildes ist ein Fehler aufgetreten.',
    largeFileTitle: 'Zu großes Foto',
    largeFileMessage: 'Das ausgewählte Foto ist leider zu groß. Die maximal erlaubte Fotogröße ist {{sizeLimit}} MB',
  },
  fileInput: {
    addFileButtonText: 'Neue Datei hinzufügen',
    addMoreFilesButtonText: 'Weitere Datei hinzufügen',
    maxFilesButtonText: {
      one: 'Es kann maximal {{limit}} Datei hinzugefügt werde.',
      other: 'Es können maximal {{limit}} Dateien hinzugefügt werden.',
    },
    errorTitle: 'Fehler',
    errorMessage: 'Beim Auswählen der Datei ist leider ein Fehler aufgetreten',
    largeFileTitle: 'Zu große Datei',
    largeFileMessage: 'Die ausgewählte Datei ist leider zu groß. Die maximal erlaubte Dateigröße ist {{sizeLimit}} MB',
  },
  accessibility: { remove: 'Entfernen' },
}
