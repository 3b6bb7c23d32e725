import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/names'
import { ext } from '../names'

export const INBOX_SCREEN = ext('MessageList')

export const openInbox = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, INBOX_SCREEN)
