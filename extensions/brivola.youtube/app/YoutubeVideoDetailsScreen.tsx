import { bindStyle, View } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { LinkedText } from 'tarvik.core-ui/app/linkedText/LinkedText'
import type { YoutubeVideo } from './feed/state'
import { ext } from './names'
import { addressOf, descriptionOf, titleOf } from './video'

type VideoParams = { video?: YoutubeVideo }

export default bindStyle(ext('YoutubeVideoDetailsScreen'))<ScreenProps<VideoParams>>(({ navigation, route }) => {
  const { video = {} } = getRouteParams({ route })
  const title = titleOf(video)
  const description = descriptionOf(video)
  const url = addressOf(video)
  useVideoHeader(navigation, title, shareVideo(title, url))
  return (
    <VideoPage title={title} time={video.snippet?.publishedAt} url={url}>
      {description !== '' && (
        <View styleName="solid md-gutter">
          <LinkedText>{description}</LinkedText>
        </View>
      )}
    </VideoPage>
  )
})
