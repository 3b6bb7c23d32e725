import type { ImageRequireSource } from 'react-native'

/** Pictures that other extensions use, too. */
export const QR_CODE_ICON: ImageRequireSource = require('../assets/images/qr-code.png')
export const QR_CODE_SCAN_ICON: ImageRequireSource = require('../assets/images/qr-code-scan.png')
export const FILTER_ON_ICON: ImageRequireSource = require('../assets/images/filter_on.png')
export const FILTER_OFF_ICON: ImageRequireSource = require('../assets/images/filter_off.png')
