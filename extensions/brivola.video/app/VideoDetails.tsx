import { bindStyle, View } from '@app/kit'
import { Favorite } from 'brivola.favorites/app/Favorite'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from './names'
import { type ClientVideo, VIDEOS_SCHEMA } from './state'

type VideoParams = { video?: ClientVideo }

export default bindStyle(ext('VideoDetails'))<ScreenProps<VideoParams>>(({ navigation, route }) => {
  const { video, screenSettings = {} } = getRouteParams({ route })
  const { name, duration, timeCreated, description } = video ?? {}
  const url = video?.video?.url
  const isShareable = screenSettings.shareable ?? true
  useVideoHeader(navigation, name, tint => (
    <View styleName="horizontal">
      {isShareable && shareVideo(name, url)(tint)}
      {video && <Favorite item={video} schema={VIDEOS_SCHEMA} navBarButton iconProps={{ style: tint }} />}
    </View>
  ))
  return (
    <VideoPage title={name} time={timeCreated} duration={duration} url={url} poster={video?.video?.thumbnailurl ?? undefined}>
      {description ? <VrelHtml html={description} /> : null}
    </VideoPage>
  )
})
