import type { Style } from '@app/kit'
import { folderStyles } from './look/folders'
import { headerStyle } from './look/header'
import { mainNavigationStyles } from './look/mainNavigation'
import { ext } from './names'

export const themeStyles = (): Style => ({
  ...mainNavigationStyles(),
  [ext('NavigationBar')]: headerStyle(),
  ...folderStyles(),
})
