/** Pictures and files that the app has sent. They are served until the next reset. */
export class Uploads {
  private files: { type: string; bytes: Uint8Array<ArrayBuffer> }[] = []

  /** Takes base64, with or without the prefix of a data address, and gives the address of the file. */
  keep(base64: string): string {
    const [, type, data] = /^data:([^;,]+);base64,(.*)$/s.exec(base64) ?? [undefined, undefined, base64]
    return this.add(type ?? typeOf(data), new Uint8Array(Buffer.from(data, 'base64')))
  }

  async keepFile(file: File): Promise<string> {
    return this.add(file.type, new Uint8Array(await file.arrayBuffer()))
  }

  read = (number: number) => this.files[number - 1]

  private add(type: string, bytes: Uint8Array<ArrayBuffer>) {
    return `/media/uploads/${this.files.push({ type, bytes })}`
  }
}

const typeOf = (base64: string) => (base64.startsWith('iVBOR') ? 'image/png' : 'image/jpeg')
