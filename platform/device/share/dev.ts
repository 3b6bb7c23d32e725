import { addControl } from '@app/device/dev'
import { closedSheet, type ShareContent, type Sharing } from './types'

export { SHEET_CLOSED, type ShareContent } from './types'

/** For tests. `last` is the content shared last. While `dismiss` is true, the customer closes the share sheet without sharing. */
type ShareControl = { last: ShareContent | { uri: string; mediaType: string } | null; dismiss: boolean; activity?: string }

declare module '@app/device/dev' {
  interface Dev {
    share: ShareControl
  }
}

const control = addControl('share', () => ({ last: null, dismiss: false }))

function open(content: ShareControl['last']) {
  if (control.dismiss) throw closedSheet()
  control.last = content
}

export const share: Sharing['share'] = async content => open(content)

export const shareFile: Sharing['shareFile'] = async (uri, mediaType) => {
  open({ uri, mediaType })
  return { activity: control.activity }
}
