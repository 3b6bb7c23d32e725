import type { ImageRequireSource } from 'react-native'

export const COPY_TO_CLIPBOARD_ICON: ImageRequireSource = require('./assets/images/copy-icon.png')
