import { copyFileSync, existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { type Surroundings, send } from './network'

/** A file or folder object that the app has created. `place` contains its address. */
interface Entry {
  place: { uri: string }
}

/** On Android, addresses of other apps' files start with "content:". On Windows, a slash precedes the drive's letter. */
const pathOf = (uri: string) => decodeURIComponent(uri.replace(/^(file|content):\/\/(\/(?=[A-Z]:))?/, ''))
const path = (entry: Entry) => pathOf(entry.place.uri)

/** Like the real packages, refuses to overwrite an entry unless the app allows it. */
function expectFree(entry: Entry, isAllowed = false) {
  if (existsSync(path(entry)) && !isAllowed) throw new Error(`${entry.place.uri} already exists`)
}

function construct(this: Entry, uri: string) {
  Object.defineProperty(this, 'place', { value: { uri }, enumerable: false })
}

/** Expo's old and new file system, working on real files of this machine. */
export function fileSystems(surroundings: Surroundings) {
  const { folder, platform } = surroundings.device
  const folders = {
    documentDirectory: `file://${folder}/documents/`,
    cacheDirectory: `file://${folder}/cache/`,
    bundleDirectory: `file://${folder}/`,
  }
  const FileSystemFile = {
    construct,
    get uri() {
      return (this as unknown as Entry).place?.uri
    },
    get exists() {
      return existsSync(path(this as unknown as Entry))
    },
    get size() {
      return this.exists ? statSync(path(this as unknown as Entry)).size : 0
    },
    validatePath() {},
    text(this: Entry) {
      return readFileSync(path(this), 'utf8')
    },
    textSync(this: Entry) {
      return readFileSync(path(this), 'utf8')
    },
    bytes(this: Entry) {
      return new Uint8Array(readFileSync(path(this)))
    },
    write(this: Entry, content: string | Uint8Array) {
      writeFileSync(path(this), content)
    },
    create(this: Entry, options?: { overwrite?: boolean }) {
      expectFree(this, options?.overwrite)
      writeFileSync(path(this), '')
    },
    delete(this: Entry) {
      rmSync(path(this))
    },
    copy(this: Entry, target: Entry, options?: { overwrite?: boolean }) {
      expectFree(target, options?.overwrite)
      copyFileSync(path(this), path(target))
    },
    move(this: Entry, target: Entry, options?: { overwrite?: boolean }) {
      expectFree(target, options?.overwrite)
      renameSync(path(this), path(target))
      this.place.uri = target.place.uri
    },
  }
  const FileSystemDirectory = {
    construct,
    get uri() {
      return (this as unknown as Entry).place?.uri
    },
    get exists() {
      return existsSync(path(this as unknown as Entry))
    },
    validatePath() {},
    create(this: Entry, options?: { idempotent?: boolean }) {
      expectFree(this, options?.idempotent)
      if (!existsSync(path(this))) mkdirSync(path(this))
    },
    delete(this: Entry) {
      rmSync(path(this), { recursive: true })
    },
  }

  /** By default, iPhones repeat a failed download until it succeeds, so its promise stays open. */
  async function download(url: string, uri: string, { sessionType }: { sessionType?: number } = {}) {
    try {
      const { status, headers, body } = await send({ url }, surroundings)
      writeFileSync(pathOf(uri), body)
      return { uri, status, headers: Object.fromEntries(headers), mimeType: null }
    } catch (error) {
      const isInForeground = sessionType === 1
      if (platform === 'android' || isInForeground) throw error
      return new Promise(() => {})
    }
  }
  return {
    FileSystem: {
      ...folders,
      totalDiskSpace: 1e11,
      availableDiskSpace: 1e10,
      info: (uri: string) => {
        const exists = existsSync(pathOf(uri))
        return { exists, isDirectory: exists ? statSync(pathOf(uri)).isDirectory() : null }
      },
      FileSystemFile,
      FileSystemDirectory,
    },
    ExponentFileSystem: {
      ...folders,
      getInfoAsync: (uri: string) => ({ exists: existsSync(pathOf(uri)), uri, isDirectory: false }),
      downloadAsync: download,
      downloadResumableStartAsync: (url: string, uri: string, _id: string, options: object) => download(url, uri, options),
    },
  }
}
