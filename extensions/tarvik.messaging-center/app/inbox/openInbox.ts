import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { ext } from '../names'

export const INBOX_SCREEN = ext('MessageList')

export const openInbox = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, INBOX_SCREEN)
