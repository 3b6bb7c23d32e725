import { showAlert } from '@app/device/alert'
import { Screen, Spinner } from '@app/kit'
import { type Id, isBusy, isValid } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { getLeadAttachment } from 'brivola.rss/app/attachments'
import { t } from 'brivola.rss/app/texts'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { useEffect } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { getVideosFeed } from './state'

/** Shows one video of a feed. It reads the video from the stored feed, so a refresh of the feed also updates this screen. */
export default function FeedVideoScreen({ navigation, route }: ScreenProps<{ id: Id; feedUrl: string }>) {
  const { id, feedUrl } = getRouteParams({ route })
  const feed = useSelector(state => getVideosFeed(state, feedUrl))
  const video = feed.find(item => String(item.id) === String(id))
  const isGone = isValid(feed) && !isBusy(feed) && !video

  const isHere = useIsHere()
  useEffect(() => {
    if (!isGone) return
    const close = () => {
      if (isHere()) goBack()
    }
    showAlert(t('itemNotFoundTitle'), t('itemNotFoundMessage'), [{ text: 'OK', onPress: close }])
  }, [isGone, isHere])

  const url = getLeadAttachment(video, 'video')?.src
  useVideoHeader(navigation, video?.title, shareVideo(video?.title, url))
  if (!video) return <Screen styleName="paper">{isBusy(feed) && <Spinner styleName="xl-gutter-top" />}</Screen>
  return (
    <VideoPage title={video.title} time={video.timeCreated} url={url}>
      {video.body ? <VrelHtml html={video.body} /> : null}
    </VideoPage>
  )
}
