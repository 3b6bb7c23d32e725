import { showAlert } from '@app/device/alert'
import { addToCalendar as addEntry } from '@app/device/calendar'
import { oneAtATime } from '@app/framework'
import { kindOf } from '@app/resources'
import { t as appText } from 'brivola.application/app/texts'
import { openSettings } from 'brivola.permissions/app/permissions'
import { eventSpan } from './formatEventTime'
import type { Event } from './state'
import { t } from './texts'

const showSuggestionToGrantCalendarAccess = () =>
  showAlert(t('calendarPermissionsTitle'), t('calendarPermissionsMessage'), [
    { text: t('calendarPermissionsSettings'), onPress: () => void openSettings() },
    { text: t('calendarPermissionsCancel'), style: 'cancel' },
  ])

/** Ignores a second tap. On iPhones, it would fail while the calendar opens. */
export const addToCalendar = (event: Event): Promise<void> => oneAtATime('calendar', () => addOrExplain(event))

async function addOrExplain(event: Event) {
  const span = eventSpan(event)
  if (!span) return
  try {
    const entry = { title: event.name ?? '', url: event.rsvpLink ?? undefined, location: event.location?.formattedAddress ?? '' }
    if ((await addEntry({ ...entry, ...span })) === 'denied') showSuggestionToGrantCalendarAccess()
  } catch (error) {
    // For example, because an Android phone has no calendar app.
    console.log('The event was not added to the calendar:', kindOf(error))
    showAlert(appText('errorTitle'), appText('unexpectedErrorMessage'))
  }
}
