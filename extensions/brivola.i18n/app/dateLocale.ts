import dayjs from 'dayjs'
import 'dayjs/locale/cs'
import 'dayjs/locale/de'
import 'dayjs/locale/es'
import 'dayjs/locale/fr'
import 'dayjs/locale/hr'
import 'dayjs/locale/hu'
import 'dayjs/locale/it'
import 'dayjs/locale/nl'
import 'dayjs/locale/pl'
import 'dayjs/locale/pt'
import 'dayjs/locale/ro'
import 'dayjs/locale/sk'
import 'dayjs/locale/sl'
import 'dayjs/locale/sr'
import 'dayjs/locale/sv'

/** Dates know languages, not regions: "de-AT" is "de". A language without data leaves them as they are. */
export const setDateLocale = (locale: string) => dayjs.locale(locale.split('-', 1)[0])
