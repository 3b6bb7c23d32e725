import { createHash } from 'node:crypto'
import { join } from 'node:path'
import { clientFolder } from '../../../../app/build/client'
import { refuse } from '../../server/refusals'
import { sampleData } from '../../server/sampleData'
import { builtDocuments } from './documents'

/** The chosen client's. Everything else here is the sample's, whoever is chosen. */
const configuration: object = require(join(clientFolder, 'document')).configuration

export interface Update {
  document: object
  translations?: Record<string, object>
  icons?: Record<string, string>
  etag: string
}

/** What the server serves: the document itself, and the published update and the draft when there are any. */
interface Documents {
  embedded: object
  published?: Update
  draft?: Update
}

export const documentNames = ['standard', ...Object.keys(builtDocuments)]

/** A configuration document by its name, or the document itself. */
export function findDocument(document: unknown): object {
  if (document && typeof document === 'object') return document
  if (document === undefined || document === 'standard') return configuration
  if (!Object.hasOwn(builtDocuments, String(document))) throw refuse(404, 'UNKNOWN_DOCUMENT')
  return builtDocuments[String(document)]
}

export const documents = sampleData<Documents>(options => ({ embedded: findDocument(options.document) }))

/** An update of a request's parts. Without an entity tag it gets one that changes with its content. */
export function toUpdate({ document, translations, icons, etag }: Record<string, any>): Update {
  const content = { document: findDocument(document), translations, icons }
  const tag = createHash('sha1').update(JSON.stringify(content)).digest('hex').slice(0, 12)
  return { ...content, etag: etag ?? `"${tag}"` }
}
