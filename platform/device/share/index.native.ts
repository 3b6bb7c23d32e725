import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import { shareAsync } from 'expo-sharing'
import { Share, type ShareAction } from 'react-native'
import { belongsInText, joinAddress } from './joinAddress'
import { closedSheet, type Sharing } from './types'

export { SHEET_CLOSED, type ShareContent } from './types'

export const share: Sharing['share'] = async ({ title, subject, message, url }) => {
  // Only iPhones can share an address separately from its text.
  const isSeparate = platform.os === 'ios' && url && !belongsInText(message, url)
  const text = isSeparate ? { message, url } : { message: joinAddress(message, url) }
  // On Android, the title of the content is the subject of an email. iPhones use the option `subject`.
  const content = { title: subject || title, ...text }
  throwIfClosed(await openSystemSheet(() => Share.share(content, { subject, dialogTitle: title })))
}

export const shareFile: Sharing['shareFile'] = async (uri, mediaType) => {
  if (platform.os === 'ios') {
    const { activityType } = throwIfClosed(await openSystemSheet(() => Share.share({ url: uri })))
    return { activity: activityType ?? undefined }
  }
  await openSystemSheet(() => shareAsync(uri, { mimeType: mediaType }))
  return {}
}

function throwIfClosed(result: ShareAction) {
  if (result.action === Share.dismissedAction) throw closedSheet()
  return result
}
