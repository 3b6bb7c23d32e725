import { chooseFile } from '@app/device/files/chooseFile'
import type { PickDocument } from './dev'
import { toMediaTypes } from './mediaTypes'

export type { PickDocument, PickedDocument } from './dev'

export const pickDocument: PickDocument = async types => {
  const file = await chooseFile(toMediaTypes(types).join())
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size }
}
