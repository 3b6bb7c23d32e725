import { platform } from '@app/device/platform'
import { CalendarDialogResultActions, createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy'
import type { AddToCalendar } from './dev'

export type { AddToCalendar, CalendarEntry } from './dev'

/** The system's own form for a new entry, which only older versions of iOS guard with a permission. */
export const addToCalendar: AddToCalendar = async ({ title, url, start, end, location }) => {
  const needsPermission = platform.os === 'ios' && platform.version < 17
  if (needsPermission && !(await requestCalendarPermissionsAsync()).granted) return 'denied'
  const notes = platform.os === 'android' ? url : undefined
  const { action } = await createEventInCalendarAsync({ title, url, notes, startDate: start, endDate: end, location })
  return action === CalendarDialogResultActions.canceled ? 'cancelled' : 'added'
}
