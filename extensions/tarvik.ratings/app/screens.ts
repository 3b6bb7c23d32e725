import { lazyScreen } from '@app/framework'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'

export const screens = { RatingInlineScreen: loginRequired(lazyScreen(() => import('./RatingInlineScreen'))) }
