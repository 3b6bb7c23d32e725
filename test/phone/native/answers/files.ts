import { existsSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { type Surroundings, send } from './network'

/** A file or folder object that the app has created. `place` contains its address. */
interface Entry {
  place: { uri: string }
}

const pathOf = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, ''))
const path = (entry: Entry) => pathOf(entry.place.uri)

function construct(this: Entry, uri: string) {
  Object.defineProperty(this, 'place', { value: { uri }, enumerable: false })
}

/** Expo's old and new file system, working on real files of this machine. */
export function fileSystems(surroundings: Surroundings) {
  const { folder } = surroundings.device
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
    create(this: Entry) {
      writeFileSync(path(this), '')
    },
    delete(this: Entry) {
      rmSync(path(this))
    },
    move(this: Entry, target: Entry) {
      writeFileSync(path(target), readFileSync(path(this)))
      rmSync(path(this))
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
      async downloadAsync(url: string, uri: string) {
        const { status, headers, body } = await send({ url }, surroundings)
        writeFileSync(pathOf(uri), body)
        return { uri, status, headers: Object.fromEntries(headers), mimeType: null }
      },
    },
  }
}
