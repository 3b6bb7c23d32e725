import { de as clientTexts } from '@client/texts/de'
import { informalTexts } from 'brivola.i18n/app/informal/informal'
import { mergePatch } from '../dev/api/server/mergePatch'

const layers: Record<string, object>[] = [informalTexts.de as Record<string, object>, clientTexts]

/** Returns an extension's German texts as the sample client's customers see them. */
export const germanOf = <Texts>(extension: string, texts: Texts): Texts =>
  layers.reduce((below, layer) => mergePatch(below, layer[extension] ?? {}), texts)
