import { createTexts } from 'brivola.i18n/app/texts'
import { ext } from './names'
import { de } from './translations/de'
import { en } from './translations/en'

export const { t, brivola } = createTexts(ext(), { de: () => de, en: () => en, formal: () => import('./translations/formal') })
