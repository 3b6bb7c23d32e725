import { withHttps } from '@app/device/links'
import { withTimeout } from '@app/device/with-timeout'
import type { Files } from './dev'
import { addressOf, readFile, removeFile, storeFile } from './pageFiles'

export type { Files } from './dev'

/** Time limit for downloads in browsers. Uploads have the same one. */
const TIME_LIMIT_MS = 120_000

async function load(url: string) {
  const response = await fetch(withHttps(url))
  return { response, content: await response.blob() }
}

export const files: Files = {
  async download(url, folder, name, accept) {
    const { response, content } = await withTimeout(TIME_LIMIT_MS, load(url))
    if (response.status !== 200 || (accept && !accept(await content.text()))) return { status: response.status, uri: '' }
    const uri = addressOf(folder, name)
    await storeFile(uri, content)
    return { status: response.status, uri }
  },
  async read(uri) {
    const content = await readFile(uri)
    if (!content) throw new Error('The file does not exist')
    return content.text()
  },
  exists: async uri => uri !== '' && (await readFile(uri)) !== null,
  remove: async uri => {
    if (uri) await removeFile(uri)
  },
  // In browsers, nothing is left: the page removes files as soon as they are saved or shared.
  clearTemporary: async () => undefined,
  async saveToDownloads(uri, name, mediaType) {
    const content = await readFile(uri)
    if (!content) throw new Error('The file does not exist')
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([content], { type: mediaType }))
    link.download = name
    link.click()
    // The file must still exist for a while, because the browser only reads it after `click` has returned.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  },
}
