import { ext } from '../names'
import { de } from './de'
import { en } from './en'

export const brivola = { i18n: { translations: { de: { [ext()]: de }, en: { [ext()]: en } } } }
