import { addControl } from '@app/device/dev'

export type Folder = 'documents' | 'cache'

export type Files = {
  /**
   * Keeps what lies at `url` as the file `name`. Only an answer of status 200 that `accept` takes replaces an older file;
   * otherwise that stays as it is and `uri` is empty. Without any answer the promise rejects.
   */
  download(
    url: string,
    folder: Folder,
    name: string,
    accept?: (text: string) => boolean,
  ): Promise<{ status: number; uri: string }>
  read(uri: string): Promise<string>
  exists(uri: string): Promise<boolean>
  /** A file that is not there, or no address, is no failure. */
  remove(uri: string): Promise<void>
  /** Copies the file to where the customer finds his downloads: Android's folder, or a download of the browser. */
  saveToDownloads(uri: string, name: string, mediaType: string): Promise<void>
}

type FilesControl = {
  /** What the network answers, by address; an address not listed has no answer. */
  answers: Record<string, { status: number; text: string }>
  /** Texts of the files, by their address. */
  entries: Map<string, string>
  /** Names of the files in the download folder. */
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
