import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import { CalendarDialogResultActions, createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy'
import type { AddToCalendar } from './dev'

export type { AddToCalendar, CalendarEntry } from './dev'

/** Opens the system's form for a new event. Only iOS versions before 17 require a permission for that. */
export const addToCalendar: AddToCalendar = async ({ title, url, start, end, location }) => {
  const needsPermission = platform.os === 'ios' && platform.version < 17
  if (needsPermission && !(await requestCalendarPermissionsAsync()).granted) return 'denied'
  const notes = platform.os === 'android' ? url : undefined
  const entry = { title, url, notes, startDate: start, endDate: end, location }
  const { action } = await openSystemSheet(() => createEventInCalendarAsync(entry))
  return action === CalendarDialogResultActions.canceled ? 'cancelled' : 'added'
}
