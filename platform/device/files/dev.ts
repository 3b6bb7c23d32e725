import { addControl } from '@app/device/dev'
import type { Files } from './types'

export type { Files } from './types'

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
