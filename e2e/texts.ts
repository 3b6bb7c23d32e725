import { de as ofClient } from '@client/texts/de'
import { mergePatch } from '../dev/api/server/mergePatch'

/** An extension's German as the sample client's customers read it. */
export const germanOf = <Texts>(extension: keyof typeof ofClient, texts: Texts): Texts => mergePatch(texts, ofClient[extension])
