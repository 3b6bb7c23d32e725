import { clipboard } from '@app/device/clipboard'
import { files } from '@app/device/files'
import { notice } from '@app/device/toast'
import { readFile } from '../files/pageFiles'
import { deviceTexts } from '../locale/deviceTexts'
import { belongsInText, joinAddress } from './joinAddress'
import { closedSheet, type Sharing } from './types'

export { SHEET_CLOSED, type ShareContent } from './types'

export const share: Sharing['share'] = async ({ title, subject, message, url }) => {
  const text = joinAddress(message, url)
  // Browsers take an empty address for the app's own page.
  const content = belongsInText(message, url) ? { text } : { text: message, url: url || undefined }
  if (await shareWithSheet({ title: title || subject, ...content })) return
  await clipboard.set(text)
  notice(deviceTexts.copied())
}

export const shareFile: Sharing['shareFile'] = async (uri, mediaType) => {
  const name = decodeURIComponent(uri.split('/').pop() ?? '')
  const content = await readFile(uri)
  if (!content) throw new Error('The file does not exist')
  const shared = await shareWithSheet({ files: [new File([content], name, { type: mediaType })] })
  if (!shared) await files.saveToDownloads(uri, name, mediaType)
  return {}
}

/** Returns false if the browser has no share sheet, or can't share this content. */
async function shareWithSheet(content: ShareData): Promise<boolean> {
  if (!navigator.share || (navigator.canShare && !navigator.canShare(content))) return false
  try {
    await navigator.share(content)
    return true
  } catch (error) {
    const { name } = error as Error
    if (name === 'AbortError') throw closedSheet()
    // Browsers refuse to open the share sheet if the press was too long ago, for example because the app had to load something.
    if (name === 'NotAllowedError') return false
    throw error
  }
}
