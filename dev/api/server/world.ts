import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { clientFolder } from '../../../app/build/client'
import { PushService } from './push'
import type { Rule } from './rules'
import { fresh } from './sampleData'
import { Uploads } from './uploads'

export interface WorldOptions {
  /** The configuration document to serve, or its name. */
  document?: string | object
  /** Changes to the sample client's settings, as merge patches. */
  settings?: Record<string, unknown>
  appSettings?: Record<string, unknown>
  /** Changes the sample data. By default, `change` in the selected client's `server.ts` does this. */
  change?: (world: World) => void
  /** Fills every list up to this number of rows, to test long lists. */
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

/** The file with the selected client's changes to the sample data. */
const clientsData = join(clientFolder, 'server.ts')

/** The whole state of one server. Requests change it, and a reset restores the sample data. */
export class World {
  ports = { api: 4180, outside: 4181 }
  /** Copies of the sample data. Use `sampleData` and `customerData` to read and change them. */
  copies!: Map<object, unknown>
  startedAt!: Date
  rules!: Rule[]
  requests!: RecordedRequest[]
  /** Responses to requests with an `Idempotency-Key`. */
  answers!: Map<string, Promise<Response>>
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
    this.answers = new Map()
    this.push?.release()
    this.push = new PushService()
    this.uploads = new Uploads()
    const change = this.options.change ?? (existsSync(clientsData) && require(clientsData).change)
    if (!change) return
    change(this)
    // The client's data can have relative times, too.
    for (const [key, data] of this.copies) this.copies.set(key, fresh(data, this.startedAt))
  }
}
