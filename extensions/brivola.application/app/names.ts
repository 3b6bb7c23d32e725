import { createExt } from '@app/framework'

export const ext = createExt('brivola.application')

export const CONFIGURATION_SCHEMA = 'brivola.core.configuration'
export const CONFIGURATION_TAG = 'configuration'
export const APPLICATION_SCHEMA = 'brivola.core.application'
export const SCREENS_SCHEMA = 'brivola.core.screens'
export const EXTENSIONS_SCHEMA = 'brivola.core.extensions'
export const SHORTCUTS_SCHEMA = 'brivola.core.shortcuts'
export const THEMES_SCHEMA = 'brivola.core.themes'

const navigation = createExt('brivola.navigation')

// These two aren't real screens. The root shortcut names one of them to select the kind of main navigation.
export const TAB_BAR = navigation('TabBar')
export const DRAWER = navigation('Drawer')

export const HIDE_SHORTCUTS = ext('HIDE_SHORTCUTS')
export const SHOW_SHORTCUT = ext('SHOW_SHORTCUT')
export const SHOW_ALL_SHORTCUTS = ext('SHOW_ALL_SHORTCUTS')
export const QUEUE_TARGET_COMPLETED = ext('QUEUE_TARGET_COMPLETED')
export const RESTART_APP = ext('RESTART_APP')
