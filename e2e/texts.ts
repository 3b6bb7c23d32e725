import { de as ofClient } from '@client/texts/de'
import { informalTexts } from 'brivola.i18n/app/informal/informal'
import { mergePatch } from '../dev/api/server/mergePatch'

const layers: Record<string, object>[] = [informalTexts.de as Record<string, object>, ofClient]

/** An extension's German as the sample client's customers read it. */
export const germanOf = <Texts>(extension: string, texts: Texts): Texts =>
  layers.reduce((below, layer) => mergePatch(below, layer[extension] ?? {}), texts)
