import { openSystemSheet } from '@app/device/modal/systemSheet'
import { getDocumentAsync } from 'expo-document-picker'
import type { PickDocument } from './dev'
import { toMediaTypes } from './mediaTypes'

export type { PickDocument, PickedDocument } from './dev'

export const pickDocument: PickDocument = async types => {
  const result = await openSystemSheet(() => getDocumentAsync({ type: toMediaTypes(types) }))
  if (result.canceled) return null
  const { uri, name, mimeType = 'application/octet-stream', size = 0 } = result.assets[0]
  return { uri, name, type: mimeType, size }
}
