export const formal = {
  calendarPermissionsMessage: 'Um Termine in Ihren Kalender einzutragen, erlauben Sie der App in den Einstellungen den Zugriff.',
  noFilteredEventsFound: 'Keine Termine passen zu Ihren Filtern',
}
