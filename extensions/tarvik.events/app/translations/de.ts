export const de = {
  eventStartTimeSuffix: 'Beginn',
  eventEndTimeSuffix: 'Ende',
  eventDay: { 1: 'Mo', 2: 'Di', 3: 'Mi', 4: 'Do', 5: 'Fr', 6: 'Sa', 7: 'So' },
  eventDate: 'D. MMM',
  addToCalendarButton: 'In den Kalender',
  calendarPermissionsTitle: 'Kalender',
  calendarPermissionsMessage: 'Um Termine in deinen Kalender einzutragen, erlaube der App in den Einstellungen den Zugriff.',
  calendarPermissionsSettings: 'Einstellungen',
  calendarPermissionsCancel: 'Abbrechen',
  noEventsFound: 'Keine Termine verfügbar',
  noFilteredEventsFound: 'Keine Termine passen zu deinen Filtern',
  noEventFound: 'Dieser Termin ist nicht verfügbar',
}
