export interface FileName {
  name?: string
  type?: string
}

const mediaTypes = new Map([
  ['png', 'image/png'],
  ['jpg', 'image/jpeg'],
  ['pdf', 'application/pdf'],
  ['txt', 'text/plain'],
])

export const mediaTypeOf = (type?: string) => mediaTypes.get(type || 'png') ?? 'application/octet-stream'

/** Servers name files too: nothing of such a name may lead out of the folder. */
const safe = (text: string) => (text.split(/[\\/]/).pop() ?? '').replace(/[^\w.-]/g, '').replace(/^\.+/, '')

export const fileNameOf = ({ name, type }: FileName) => `${safe(name ?? '') || `file_${Date.now()}`}.${safe(type ?? '') || 'png'}`
