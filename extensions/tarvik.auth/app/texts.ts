import { createTexts } from 'brivola.i18n/app/texts'
import { ext } from './names'
import type { German } from './translations/de'

export const t = createTexts<German>(ext())
