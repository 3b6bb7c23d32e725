import type { Entries } from '@app/kit'
import { folderStyles } from './look/folders'
import { headerStyle } from './look/header'
import { mainNavigationStyles } from './look/mainNavigation'
import { ext } from './names'

export const themeStyles = {
  ...mainNavigationStyles,
  [ext('NavigationBar')]: headerStyle,
  ...folderStyles,
} satisfies Entries
