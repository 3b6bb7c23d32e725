import type { Style } from '@app/kit'
import type { State } from '@app/resources'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useCallback } from 'react'
import { type FeedItem, getLeadAttachment } from '../attachments'
import { RssListScreen, useFeed } from '../RssListScreen'
import { FEED_VIDEOS_SCHEMA, FEED_VIDEOS_TAG } from './feedVideos'
import type { VideoRow } from './VideoRows'

interface FeedVideosListProps extends Pick<ScreenProps, 'route'> {
  style?: Style
  /** Returns the feeds that the extension has stored. */
  select: (state: State) => object
  Row: VideoRow
  openDetails: (video: FeedItem, feedUrl: string) => void
}

/** Lists the videos of the shortcut's feed. */
export function FeedVideosList({ select, Row, openDetails, route, style }: FeedVideosListProps) {
  const { feedUrl, list } = useFeed(select, FEED_VIDEOS_SCHEMA, FEED_VIDEOS_TAG, route)
  const renderRow = useCallback(
    (video: FeedItem) => (
      <Row
        video={video}
        title={video.title}
        picture={getLeadAttachment(video, 'video')?.thumbnailUrl}
        time={video.timeCreated}
        onPress={() => openDetails(video, feedUrl)}
      />
    ),
    [Row, openDetails, feedUrl],
  )
  return <RssListScreen feedUrl={feedUrl} list={list} renderRow={renderRow} style={style} testID="screen.videos" />
}
