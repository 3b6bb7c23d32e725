import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { ToastAndroid } from 'react-native'
import type { Notice } from './dev'

export const notice: Notice = (text, long) => {
  if (platform.os === 'ios') showAlert(text)
  else ToastAndroid.show(text, long ? ToastAndroid.LONG : ToastAndroid.SHORT)
}
