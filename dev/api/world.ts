import type { Account } from './accounts'
import { client } from './client'
import { type Documents, startDocuments } from './documents'
import { fresh } from './fresh'
import type { RecordedRequest } from './journal'
import { mergePatch } from './mergePatch'
import { PushService } from './push'
import type { Rule } from './rules'
import { Uploads } from './uploads'

export interface WorldOptions {
  /** Name of a configuration document, or a document: what the server serves. */
  document?: string | object
  /** Merge patches over the sample client's settings. */
  settings?: Record<string, unknown>
  appSettings?: Record<string, unknown>
}

/** Everything the server knows. Requests change it; a reset brings it back to the sample client's files. */
export class World {
  ports = { api: 4180, outside: 4181 }
  /** A copy of `client/`, with real times in place of the relative ones. */
  data!: typeof client
  /** Who owns an access token. */
  tokens!: Map<string, Account>
  issuedTokens = 0
  documents!: Documents
  rules!: Rule[]
  requests!: RecordedRequest[]
  push!: PushService
  uploads!: Uploads

  constructor(readonly options: WorldOptions = {}) {
    this.reset()
  }

  reset() {
    this.data = fresh(client)
    this.data.settings = mergePatch(this.data.settings, this.options.settings ?? {})
    this.data.appSettings = mergePatch(this.data.appSettings, this.options.appSettings ?? {})
    this.documents = startDocuments(this.options.document)
    this.rules = []
    this.requests = []
    this.tokens = new Map(this.data.accounts.map(account => [`tok-${account.name}`, account]))
    this.push?.release()
    this.push = new PushService()
    this.uploads = new Uploads()
  }
}
