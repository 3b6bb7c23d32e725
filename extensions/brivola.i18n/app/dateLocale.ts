import dayjs, { type Dayjs } from 'dayjs'
import 'dayjs/locale/de'
import { I18n } from './I18n'

/**
 * Sets the language in which dates are written. Regions are ignored: "de-AT" counts as "de". If the language isn't loaded, the
 * previous one stays.
 */
export const setDateLocale = (locale: string) => dayjs.locale(locale.split('-', 1)[0])

/** Formats a date and time for screen readers: "22. Dezember 2026 um 08:12", "December 22, 2026 at 8:12 AM". */
export const spokenTime = (time: Dayjs): string =>
  time.isValid() ? time.toDate().toLocaleString(I18n.locale, { dateStyle: 'long', timeStyle: 'short' }) : ''
