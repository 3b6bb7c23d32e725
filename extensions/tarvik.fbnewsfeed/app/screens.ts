import { lazyScreen } from '@app/framework'

const posts = () => import('./postScreens')

export const screens = {
  Newsfeed: lazyScreen(async () => ({ default: (await posts()).Newsfeed })),
  PostDetailScreen: lazyScreen(async () => ({ default: (await posts()).PostDetailScreen })),
}
