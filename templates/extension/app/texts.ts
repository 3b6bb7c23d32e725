import { createTexts } from 'brivola.i18n/app/texts'
import { ext } from './names'
import type { de } from './translations/de'

export const t = createTexts<typeof de>(ext())
