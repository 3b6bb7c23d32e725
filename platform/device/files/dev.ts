import { addControl } from '@app/device/dev'

export type Folder = 'documents' | 'cache'

export type Files = {
  /**
   * Downloads `url` to the file `name`. Replaces an existing file only if the status is 200 and `accept` returns true for the
   * text. Otherwise, the file stays unchanged and the returned `uri` is empty. Rejects if there is no answer.
   */
  download(
    url: string,
    folder: Folder,
    name: string,
    accept?: (text: string) => boolean,
  ): Promise<{ status: number; uri: string }>
  read(uri: string): Promise<string>
  exists(uri: string): Promise<boolean>
  /** Also resolves if the file doesn't exist or `uri` is empty. */
  remove(uri: string): Promise<void>
  /** Copies the file to the customer's downloads: Android's download folder, or a download in the browser. */
  saveToDownloads(uri: string, name: string, mediaType: string): Promise<void>
}

type FilesControl = {
  /** The network's answers by address. Requests to other addresses fail. */
  answers: Record<string, { status: number; text: string }>
  /** Texts of the files, by address. */
  entries: Map<string, string>
  downloads: string[]
}

declare module '@app/device/dev' {
  interface Dev {
    files: FilesControl
  }
}

const control = addControl('files', () => ({ answers: {}, entries: new Map(), downloads: [] }))

export const files: Files = {
  async download(url, folder, name, accept) {
    const answer = control.answers[url]
    if (!answer) throw new Error('Network request failed')
    if (answer.status !== 200 || (accept && !accept(answer.text))) return { status: answer.status, uri: '' }
    const uri = `file:///${folder}/${name}`
    control.entries.set(uri, answer.text)
    return { status: answer.status, uri }
  },
  async read(uri) {
    const text = control.entries.get(uri)
    if (text === undefined) throw new Error('The file does not exist')
    return text
  },
  exists: async uri => control.entries.has(uri),
  remove: async uri => void control.entries.delete(uri),
  async saveToDownloads(uri, name) {
    await files.read(uri)
    control.downloads.push(name)
  },
}
