import { ext } from '../names'
import { de } from './de'
import { en } from './en'
import { shortTables } from './shortTables'

export const brivola = {
  i18n: {
    translations: Object.fromEntries(
      Object.entries({ de, en, ...shortTables }).map(([locale, texts]) => [locale, { [ext()]: texts }]),
    ),
  },
}
