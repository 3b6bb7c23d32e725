import { ext } from '../names'
import { cs } from './cs'
import { de } from './de'
import { en } from './en'
import { es } from './es'
import { fr } from './fr'
import { hr } from './hr'
import { hu } from './hu'
import { it } from './it'
import { nl } from './nl'
import { pl } from './pl'
import { pt } from './pt'
import { ro } from './ro'
import { sl } from './sl'
import { sr } from './sr'
import { sv } from './sv'

const tables = { cs, de, en, es, fr, hr, hu, it, nl, pl, pt, ro, sl, sr, sv }

/** The texts of this extension, by language. */
export const brivola = {
  i18n: { translations: Object.fromEntries(Object.entries(tables).map(([locale, table]) => [locale, { [ext()]: table }])) },
}
