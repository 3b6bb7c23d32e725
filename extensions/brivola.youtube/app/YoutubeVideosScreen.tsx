import { bindStyle, type Style } from '@app/kit'
import { next, useResourceList } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { RssListScreen } from 'brivola.rss/app/RssListScreen'
import { LargeVideoRow, SmallVideoRow, type VideoRow } from 'brivola.rss/app/videos/VideoRows'
import { useCallback } from 'react'
import { fetchFeed } from './feed/fetchFeed'
import type { Feed, YoutubeVideo } from './feed/state'
import { ext } from './names'
import { pictureOf, titleOf } from './video'

function useVideos(route: object) {
  const { feedUrl = '', sort } = getRouteParams({ route }).shortcut?.settings ?? {}
  const apiKey = useSelector(state => getExtensionSettings(state, 'brivola.youtube').apiKey)
  const list = useResourceList<YoutubeVideo, Partial<Feed>>(state => state['brivola.youtube'].videos, {
    key: feedUrl,
    load: feedUrl ? () => fetchFeed(feedUrl, apiKey, sort) : false,
    reloadsOnVisit: true,
    loadNext: next,
    pick: feed => feed?.items,
  })
  return { feedUrl, list }
}

function Videos({ Row, route, style }: ScreenProps & { Row: VideoRow; style?: Style }) {
  const { feedUrl, list } = useVideos(route)
  const renderRow = useCallback(
    (video: YoutubeVideo) => (
      <Row
        video={video}
        title={titleOf(video)}
        picture={pictureOf(video)}
        time={video.contentDetails?.videoPublishedAt ?? video.snippet?.publishedAt}
        onPress={() => navigateTo(ext('YoutubeVideoDetailsScreen'), { video })}
      />
    ),
    [Row],
  )
  return <RssListScreen feedUrl={feedUrl} list={list} renderRow={renderRow} style={style} testID="screen.videos" />
}

export const YoutubeVideosScreen = (props: ScreenProps) => <Videos {...props} Row={LargeVideoRow} />

export const YoutubeSmallListScreen = bindStyle(ext('YoutubeSmallListScreen'))<ScreenProps>(props => (
  <Videos {...props} Row={SmallVideoRow} />
))
