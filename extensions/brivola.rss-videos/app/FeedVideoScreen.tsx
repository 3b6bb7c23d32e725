import { showAlert } from '@app/device/alert'
import { Screen, Spinner } from '@app/kit'
import { type Id, isBusy, isValid } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type FeedItem, getLeadAttachment } from 'brivola.rss/app/attachments'
import { t } from 'brivola.rss/app/texts'
import { shareVideo, useVideoHeader, VideoPage } from 'brivola.rss/app/videos/VideoPage'
import { useEffect, useRef } from 'react'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { getVideosFeed, hasMoreVideos } from './state'

/** Shows one video of a feed. It reads the video from the stored feed, so a refresh of the feed also updates this screen. */
export default function FeedVideoScreen({ navigation, route }: ScreenProps<{ id: Id; feedUrl: string }>) {
  const { id, feedUrl } = getRouteParams({ route })
  const feed = useSelector(state => getVideosFeed(state, feedUrl))
  const hasMore = useSelector(state => hasMoreVideos(state, feedUrl))
  const isAsked = (item?: FeedItem) => String(item?.id) === String(id)
  const listed = feed.find(isAsked)
  // A refresh only loads the feed's first page, so an older video that exists may no longer be listed. It stays open.
  const last = useRef(listed)
  if (listed || !hasMore) last.current = listed
  const video = isAsked(last.current) ? last.current : undefined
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
