import { showAlert } from '@app/device/alert'
import { files } from '@app/device/files'
import { check, PERMISSIONS, request } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { SHEET_CLOSED, shareFile } from '@app/device/share'
import { notice } from '@app/device/toast'
import { readFailure } from '@app/resources'
import { t } from '../texts'

interface DownloadOptions extends FileName {
  /** On Android, shares the file instead of saving it. */
  androidShare?: boolean
  /** If `false`, says nothing about a saved file or a rejected request. Other failures are still shown. */
  handleAlerts?: boolean
}

type DownloadResult = false | { success: boolean; error?: unknown }

const SAVED_ON_IOS = 'com.apple.UIKit.activity.SaveToCameraRoll'
/** From version 10 (API level 29) on, Android needs no permission to save downloads. */
const FREE_DOWNLOADS_LEVEL = 29

const say = (text: string) => (platform.os === 'ios' ? showAlert(text) : notice(text))

async function mayWrite() {
  if (platform.os === 'ios' || platform.browser || platform.version >= FREE_DOWNLOADS_LEVEL) return true
  const permission = PERMISSIONS.ANDROID.WRITE_EXTERNAL_STORAGE!
  return (await check(permission)) === 'granted' || (await request(permission)) === 'granted'
}

/** Saves a file in the device's downloads, or opens the share sheet. */
export async function downloadFileFromUrl(fileUrl: string, options: DownloadOptions = {}): Promise<DownloadResult> {
  if (!fileUrl) {
    console.warn('Missing required param -> fileUrl')
    return false
  }
  if (!(await mayWrite())) {
    notice(t('fileDownload.permissionMissing'))
    return { success: false }
  }
  const { handleAlerts = true } = options
  let uri = ''
  try {
    const file = await fetchFile(fileUrl, fileNameOf(options))
    uri = file.uri
    if (!uri) {
      if (handleAlerts) say(t('fileDownload.errorMessage'))
      return { success: false, error: new Error('Download status not OK') }
    }
    const isSaved = await deliver(uri, options)
    if (isSaved && handleAlerts) say(t('fileDownload.successMessage'))
    return { success: true }
  } catch (error) {
    if (readFailure(error).code !== SHEET_CLOSED) say(t('fileDownload.errorMessage'))
    return { success: false, error }
  } finally {
    // Deletes the app's temporary copy, because files such as receipts are private. On Android, other apps may read a shared file
    // late, for example when the customer sends the mail. So it stays until the next app start.
    const isReadLate = platform.os === 'android' && !platform.browser && options.androidShare
    if (!isReadLate) files.remove(uri).catch(() => undefined)
  }
}

function fetchFile(url: string, name: string) {
  if (!/^https?:\/\//i.test(url)) throw new Error('Only web addresses can be downloaded')
  return files.download(url, 'cache', name)
}

/** Returns whether the file was saved, not only shared. */
async function deliver(uri: string, options: DownloadOptions) {
  const mediaType = mediaTypeOf(options.type)
  if (platform.os === 'android' && !options.androidShare) {
    await files.saveToDownloads(uri, decodeURIComponent(uri.split('/').pop() ?? ''), mediaType)
    return true
  }
  const { activity } = await shareFile(uri, mediaType)
  return activity === SAVED_ON_IOS
}

interface FileName {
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

/** Removes folders and special characters from a file name, because a name from a server could point outside the folder. */
const safe = (text: string) => (text.split(/[\\/]/).pop() ?? '').replace(/[^\w.-]/g, '').replace(/^\.+/, '')

export const fileNameOf = ({ name, type }: FileName) => `${safe(name ?? '') || `file_${Date.now()}`}.${safe(type ?? '') || 'png'}`
