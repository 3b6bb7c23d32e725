export const en = {
  eventStartTimeSuffix: 'Starts',
  eventEndTimeSuffix: 'Ends',
  eventDay: { 1: 'Mon', 2: 'Tue', 3: 'Wed', 4: 'Thu', 5: 'Fri', 6: 'Sat', 7: 'Sun' },
  /** Day and month, in the format of the date library. */
  eventDate: 'MMM D',
  addToCalendarButton: 'Add to calendar',
  calendarPermissionsTitle: 'Calendar',
  calendarPermissionsMessage: 'To add events to your calendar, allow the app to use it in the settings.',
  calendarPermissionsSettings: 'Settings',
  calendarPermissionsCancel: 'Cancel',
  noEventsFound: 'No events available',
  noFilteredEventsFound: 'No events match your filters',
  noEventFound: 'This event is not available',
}
