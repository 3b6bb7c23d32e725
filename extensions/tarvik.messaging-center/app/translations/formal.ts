export const formal = {
  pushNotificationDialog: {
    infoUpdate: '<p>Wir halten Sie immer auf dem neuesten Stand</p>',
    infoCoupons: '<p>Benachrichtigungen zu Ihren <b>Prämien</b></p>',
    linkToSettingsExplanationText: 'Sie werden dazu in die Einstellungen weitergeleitet',
  },
}
