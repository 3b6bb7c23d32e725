import { bindStyle, View } from '@app/kit'
import { Html } from '@app/kit/html'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { createRenderAttachment, type FeedItem, getLeadAttachment } from 'brivola.rss/app/attachments'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { useMemo } from 'react'
import { ext } from './names'

type VimeoDetailsProps = ScreenProps<{ video?: FeedItem }>

const noVideo: FeedItem = { id: '' }

/** Shows the video in the route's parameters. */
function Details({ navigation, route, isShareable }: VimeoDetailsProps & { isShareable: boolean }) {
  const { video = noVideo } = getRouteParams({ route })
  const url = getLeadAttachment(video, 'video')?.src
  const renderElement = useMemo(() => createRenderAttachment(video, 'video'), [video])
  useVideoHeader(navigation, video.title, isShareable ? shareVideo(video.title, url) : undefined)
  return (
    <VideoPage title={video.title} time={video.timeCreated} url={url}>
      {video.summary ? (
        <View styleName="md-gutter">
          <Html body={video.summary} renderElement={renderElement} />
        </View>
      ) : null}
    </VideoPage>
  )
}

export const VimeoDetails = bindStyle(ext('VimeoDetails'))<VimeoDetailsProps>(props => <Details {...props} isShareable />)
export const VimeoDetailsWithoutShare = (props: VimeoDetailsProps) => <Details {...props} isShareable={false} />
