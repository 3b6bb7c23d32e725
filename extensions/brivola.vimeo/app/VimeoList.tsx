import { bindStyle } from '@app/kit'
import type { State } from '@app/resources'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import type { FeedItem } from 'brivola.rss/app/attachments'
import { FeedVideosList } from 'brivola.rss/app/videos/FeedVideosList'
import { LargeVideoRow, SmallVideoRow } from 'brivola.rss/app/videos/VideoRows'
import { ext } from './names'

const select = (state: State) => state['brivola.vimeo'].allVideos

const openDetails = (video: FeedItem) => navigateTo(ext('VimeoDetails'), { video })

export const VimeoList = (props: ScreenProps) => (
  <FeedVideosList {...props} select={select} Row={LargeVideoRow} openDetails={openDetails} />
)

export const SmallVimeoList = bindStyle(ext('SmallVimeoList'))<ScreenProps>(props => (
  <FeedVideosList {...props} select={select} Row={SmallVideoRow} openDetails={openDetails} />
))
