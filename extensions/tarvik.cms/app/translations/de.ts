const form = {
  formInvalidTitle: 'Daten fehlen',
  formInvalidMessage: 'Mit * gekennzeichnete Felder sind Pflichtfelder.',
  errorTitle: 'Unerwarteter Fehler',
  errorMessage: 'Die Daten konnten leider nicht gespeichert werden. Bitte versuche es später erneut.',
  dataNotAvailable: 'Daten konnten nicht geladen werden',
  submitButtonText: 'Abschicken',
}

export const de = {
  emptyFieldText: '-',
  cmsListScreen: {
    dataNotAvailable: 'Daten konnten nicht geladen werden',
    createButtonText: 'Neu',
    navbarFilterItemText: 'Filter',
    fileOpenButtonText: 'Öffnen',
  },
  cmsCreateScreen: {
    ...form,
    maybeArrivedMessage:
      'Vielleicht ist der Eintrag trotzdem angekommen. Sieh in der Liste nach, bevor du ihn noch einmal sendest.',
    arrivedTitle: 'Dein letzter Eintrag ist angekommen',
    arrivedMessage: 'Du findest ihn in der Liste und musst ihn nicht noch einmal schreiben.',
  },
  cmsEditScreen: {
    ...form,
    notAllowed: 'Hier kann nichts eingetragen werden.',
    fieldMissing: 'Bitte ausfüllen.',
    deleteButtonText: 'Eintrag löschen',
    deleteAlert: { title: 'Eintrag löschen?', confirm: 'Löschen', cancel: 'Abbrechen' },
    deleteError: { title: 'Fehler beim Löschen', message: 'Der Eintrag konnte nicht gelöscht werden.' },
  },
}
