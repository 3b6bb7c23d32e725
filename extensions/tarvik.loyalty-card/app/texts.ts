import { createTexts } from 'brivola.i18n/app/texts'
import { ext } from './names'
import type { en } from './translations/en'

export const t = createTexts<typeof en>(ext())
