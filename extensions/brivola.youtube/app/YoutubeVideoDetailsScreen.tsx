import { bindStyle, View } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import type { YoutubeVideo } from './feed/state'
import { ext } from './names'
import { addressOf, titleOf } from './video'

type VideoParams = { video?: YoutubeVideo }

export default bindStyle(ext('YoutubeVideoDetailsScreen'))<ScreenProps<VideoParams>>(({ navigation, route }) => {
  const { video = {} } = getRouteParams({ route })
  const title = titleOf(video)
  const url = addressOf(video)
  useVideoHeader(navigation, title, shareVideo(title, url))
  return (
    <VideoPage title={title} time={video.snippet?.publishedAt} url={url}>
      {video.snippet?.description ? (
        <View styleName="solid">
          <VrelHtml html={video.snippet.description} />
        </View>
      ) : null}
    </VideoPage>
  )
})
