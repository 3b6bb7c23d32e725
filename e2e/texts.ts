import { de as clientTexts } from '@client/texts/de'
import { mergePatch } from '../dev/api/server/mergePatch'

/** Returns an extension's German texts as the sample client's customers see them. */
export const germanOf = <Texts>(extension: string, texts: Texts): Texts =>
  mergePatch(texts, (clientTexts as Record<string, object>)[extension] ?? {})
