import { refuse } from './refusals'

/** Stores pictures and files that the app has uploaded, until the next reset. */
export class Uploads {
  private files: { type: string; bytes: Uint8Array<ArrayBuffer> }[] = []

  /** Stores base64 data, with or without a "data:" prefix. Returns the file's address. */
  keep(base64: string): string {
    const [, type, data] = /^data:([^;,]+);base64,(.*)$/s.exec(base64) ?? [undefined, undefined, base64]
    return this.add(type ?? typeOf(data), new Uint8Array(Buffer.from(data, 'base64')))
  }

  async keepFile(file: File): Promise<string> {
    return this.add(file.type, new Uint8Array(await file.arrayBuffer()))
  }

  read = (number: number) => this.files[number - 1]

  private add(type: string, bytes: Uint8Array<ArrayBuffer>) {
    // Such files can contain scripts, which would run on the same host as the client's own pages.
    if (/svg|html/i.test(type)) throw refuse(400, 'FILE_TYPE_NOT_ALLOWED')
    return `/media/uploads/${this.files.push({ type, bytes })}`
  }
}

const typeOf = (base64: string) => (base64.startsWith('iVBOR') ? 'image/png' : 'image/jpeg')
