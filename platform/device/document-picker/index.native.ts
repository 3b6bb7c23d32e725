import { randomId } from '@app/device/crypto'
import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import { withTimeout } from '@app/device/with-timeout'
import { getDocumentAsync } from 'expo-document-picker'
import { Directory, File, Paths } from 'expo-file-system'
import type { PickDocument } from './dev'
import { toMediaTypes } from './mediaTypes'

export type { PickDocument, PickedDocument } from './dev'

/** Without a connection, a cloud storage may never deliver the file. The form could then not be sent. */
const COPY_LIMIT_MS = 120_000

export const pickDocument: PickDocument = async (types, isAllowed = () => true) => {
  // On Android, the package copies the file on the main thread. The app would freeze until a file from a cloud storage is loaded.
  const copyToCacheDirectory = platform.os !== 'android'
  const result = await openSystemSheet(() => getDocumentAsync({ type: toMediaTypes(types), copyToCacheDirectory }))
  if (result.canceled) return null
  const { uri, name, mimeType, size } = result.assets[0]
  const needsCopy = !copyToCacheDirectory && isAllowed(size ?? 0)
  return {
    uri: needsCopy ? await withTimeout(COPY_LIMIT_MS, copyToCache(uri)) : uri,
    name,
    // Android doesn't know the type and size of every file.
    type: mimeType ?? 'application/octet-stream',
    size: size ?? 0,
  }
}

async function copyToCache(uri: string): Promise<string> {
  const folder = new Directory(Paths.cache, 'DocumentPicker')
  folder.create({ idempotent: true })
  const copy = new File(folder, randomId())
  await new File(uri).copy(copy)
  return copy.uri
}
