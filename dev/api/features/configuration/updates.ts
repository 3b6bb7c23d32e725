import { createHash } from 'node:crypto'
import { join } from 'node:path'
import { clientFolder } from '../../../../app/build/client'
import { refuse } from '../../server/refusals'
import { sampleData } from '../../server/sampleData'
import { builtDocuments } from './documents'

/** The configuration of the client that this server was started for. */
const configuration: object = require(join(clientFolder, 'document')).configuration

export interface Update {
  document: object
  translations?: Record<string, object>
  icons?: Record<string, string>
  etag: string
}

/** The document contained in the app, and optionally a published update and a draft. */
interface Documents {
  embedded: object
  published?: Update
  draft?: Update
}

export const documentNames = ['standard', ...Object.keys(builtDocuments)]

/** Returns a configuration document by name. If the document itself is given, returns it unchanged. */
export function findDocument(document: unknown): object {
  if (document && typeof document === 'object') return document
  if (document === undefined || document === 'standard') return configuration
  if (!Object.hasOwn(builtDocuments, String(document))) throw refuse(404, 'UNKNOWN_DOCUMENT')
  return builtDocuments[String(document)]
}

export const documents = sampleData<Documents>(options => ({ embedded: findDocument(options.document) }))

/** Creates an update from a request's fields. Without an `etag`, it gets one that depends on its content. */
export function toUpdate({ document, translations, icons, etag }: Record<string, any>): Update {
  const content = { document: findDocument(document), translations, icons }
  const tag = createHash('sha1').update(JSON.stringify(content)).digest('hex').slice(0, 12)
  return { ...content, etag: etag ?? `"${tag}"` }
}
