import dayjs from 'dayjs'
import 'dayjs/locale/de'

/** Dates know languages, not regions: "de-AT" is "de". A language without data leaves them as they are. */
export const setDateLocale = (locale: string) => dayjs.locale(locale.split('-', 1)[0])
