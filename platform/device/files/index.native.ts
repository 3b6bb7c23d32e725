import { randomId } from '@app/device/crypto'
import { File, Paths } from 'expo-file-system'
// The newer download function doesn't return the HTTP status.
import { downloadAsync } from 'expo-file-system/legacy'
import { Platform } from 'react-native'
import type { Files } from './dev'

export type { Files } from './dev'

const folders = { documents: Paths.document, cache: Paths.cache }

export const files: Files = {
  async download(url, folder, name, accept) {
    const incoming = new File(Paths.cache, `${randomId()}.part`)
    const { uri: incomingUri } = incoming
    try {
      const { status } = await downloadAsync(url, incomingUri)
      if (status !== 200 || (accept && !accept(await incoming.text()))) return { status, uri: '' }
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
  async saveToDownloads(uri, name, mimeType) {
    if (Platform.OS !== 'android') throw new Error('Only Android has a download folder: share the file instead')
    const { default: BlobUtil } = await import('react-native-blob-util')
    const path = decodeURIComponent(uri.replace(/^file:\/\//, ''))
    await BlobUtil.MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType }, 'Download', path)
  },
}
