import { lazyScreen } from '@app/framework'

const lists = () => import('./VimeoList')
const details = () => import('./VimeoDetails')

export const screens = {
  VimeoList: lazyScreen(async () => ({ default: (await lists()).VimeoList })),
  SmallVimeoList: lazyScreen(async () => ({ default: (await lists()).SmallVimeoList })),
  VimeoDetails: lazyScreen(async () => ({ default: (await details()).VimeoDetails })),
  VimeoDetailsWithoutShare: lazyScreen(async () => ({ default: (await details()).VimeoDetailsWithoutShare })),
}
