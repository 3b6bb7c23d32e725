import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { clientFolder } from '../../../app/build/client'
import { PushService } from './push'
import type { Rule } from './rules'
import { Uploads } from './uploads'

export interface WorldOptions {
  /** Name of a configuration document, or a document: what the server serves. */
  document?: string | object
  /** Merge patches over the sample client's settings. */
  settings?: Record<string, unknown>
  appSettings?: Record<string, unknown>
  /** Fills every list up to this number, to try long ones with. */
  rows?: number
}

export interface RecordedRequest {
  origin: 'api' | 'outside'
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  body: unknown
  status: number
}

/** What the chosen client's folder makes of the sample data. */
const clientsData = join(clientFolder, 'server.ts')

/** Everything one server knows. Requests change it; a reset brings it back to the features' sample data. */
export class World {
  ports = { api: 4180, outside: 4181 }
  /** The copies of the sample data: read and changed through `sampleData` and `customerData`. */
  copies!: Map<object, unknown>
  startedAt!: Date
  rules!: Rule[]
  requests!: RecordedRequest[]
  push!: PushService
  uploads!: Uploads

  constructor(readonly options: WorldOptions = {}) {
    this.reset()
  }

  reset() {
    this.copies = new Map()
    this.startedAt = new Date()
    this.rules = []
    this.requests = []
    this.push?.release()
    this.push = new PushService()
    this.uploads = new Uploads()
    if (existsSync(clientsData)) require(clientsData).change(this)
  }
}
