import { lazyScreen } from '@app/framework'

export const screens = {
  Newsfeed: lazyScreen(() => import('./Newsfeed')),
  PostDetailScreen: lazyScreen(() => import('./PostDetailScreen')),
}
