import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

export const screens = {
  MessageList: loginRequired(lazyScreen(() => import('./inbox/MessageList'))),
  MessageDetailScreen: lazyScreen(() => import('./inbox/MessageDetailScreen')),
}
