import { addControl } from '@app/device/dev'

export type Folder = 'documents' | 'cache'

export type Files = {
  /**
   * Downloads `url` to the file `name`. If the status isn't 200 or `accept` rejects the text, keeps the existing file and returns
   * an empty `uri`. Rejects if there is no response.
   */
  download(
    url: string,
    folder: Folder,
    name: string,
    accept?: (text: string) => boolean,
  ): Promise<{ status: number; uri: string }>
  read(uri: string): Promise<string>
  exists(uri: string): Promise<boolean>
  /** Deletes a file. Also resolves if the file doesn't exist or `uri` is empty. */
  remove(uri: string): Promise<void>
  /** Deletes photos and files that were taken, chosen or shared before the app started. Call this once after the start. */
  clearTemporary(): Promise<void>
  /** Copies the file to Android's download folder, or downloads it in the browser. */
  saveToDownloads(uri: string, name: string, mediaType: string): Promise<void>
}

type FilesControl = {
  /** The servers' responses, by URL. Requests to all other URLs fail. */
  answers: Record<string, { status: number; text: string }>
  /** The contents of the stored files, by URI. */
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
  async clearTemporary() {
    for (const uri of control.entries.keys()) if (uri.startsWith('file:///cache/')) control.entries.delete(uri)
  },
  async saveToDownloads(uri, name) {
    await files.read(uri)
    control.downloads.push(name)
  },
}
