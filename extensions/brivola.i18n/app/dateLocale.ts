import dayjs, { type Dayjs } from 'dayjs'
import 'dayjs/locale/de'
import { I18n } from './I18n'

/** Dates know languages, not regions: "de-AT" is "de". A language without data leaves them as they are. */
export const setDateLocale = (locale: string) => dayjs.locale(locale.split('-', 1)[0])

/** A time as it is read out: "22. Dezember 2026 um 08:12", "December 22, 2026 at 8:12 AM". */
export const spokenTime = (time: Dayjs): string =>
  time.isValid() ? time.toDate().toLocaleString(I18n.locale, { dateStyle: 'long', timeStyle: 'short' }) : ''
