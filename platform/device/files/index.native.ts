import { randomId } from '@app/device/crypto'
import { withHttps } from '@app/device/links'
import { withTimeout } from '@app/device/with-timeout'
import { Directory, File, Paths } from 'expo-file-system'
// The newer download functions don't return the HTTP status.
import { createDownloadResumable, FileSystemSessionType } from 'expo-file-system/legacy'
import { Platform } from 'react-native'
import type { Files } from './dev'

export type { Files } from './dev'

const folders = { documents: new Directory(Paths.document), cache: new Directory(Paths.cache, 'Downloads') }

/** Folders in the cache. The first four belong to Expo's packages, which never delete their files. */
const temporaryFolders = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker', 'Downloads']

/** By default, iPhones repeat a failed download in the background until it succeeds, so it would never fail. */
const options = { sessionType: FileSystemSessionType.FOREGROUND }

export const files: Files = {
  async download(url, folder, name, accept) {
    const incoming = new File(Paths.cache, `${randomId()}.part`)
    const { uri: incomingUri } = incoming
    try {
      // On Android, the package's `downloadAsync` never ends if the connection breaks in the middle of the file.
      const result = await createDownloadResumable(withHttps(url), incomingUri, options).downloadAsync()
      const status = result?.status ?? 0
      if (status !== 200 || (accept && !accept(await incoming.text()))) return { status, uri: '' }
      folders[folder].create({ idempotent: true })
      const { uri } = new File(folders[folder], name)
      await incoming.move(new File(uri), { overwrite: true })
      return { status, uri }
    } finally {
      await files.remove(incomingUri)
    }
  },
  read: uri => new File(uri).text(),
  exists: async uri => uri !== '' && new File(uri).exists,
  async remove(uri) {
    if (await files.exists(uri)) new File(uri).delete()
  },
  async clearTemporary() {
    for (const name of temporaryFolders) {
      const folder = new Directory(Paths.cache, name)
      if (folder.exists) folder.delete()
    }
  },
  async saveToDownloads(uri, name, mimeType) {
    if (Platform.OS !== 'android') throw new Error('Only Android has a download folder: share the file instead')
    const { default: BlobUtil } = await import('react-native-blob-util')
    const path = decodeURIComponent(uri.replace(/^file:\/\//, ''))
    const copy = BlobUtil.MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType }, 'Download', path)
    // If the storage is full, Android 9 and earlier never respond.
    const saved = await withTimeout(30_000, copy)
    // Android 9 and earlier return the file's address, and only show the file in the gallery after a scan.
    const savedAt = saved.startsWith('file://') && decodeURIComponent(saved.slice(7))
    if (savedAt) BlobUtil.fs.scanFile([{ path: savedAt, mime: mimeType }]).catch(() => undefined)
  },
}
