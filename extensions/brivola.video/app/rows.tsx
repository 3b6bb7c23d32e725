import { Favorite } from 'brivola.favorites/app/Favorite'
import type { ListLayoutProps } from 'brivola.layouts/app/listParts'
import { CompactListLayout } from 'brivola.layouts/app/lists/CompactListLayout'
import { LargeListLayout } from 'brivola.layouts/app/lists/LargeListLayout'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { playIcon } from 'brivola.rss/app/videos/VideoRows'
import { relativeTime } from 'tarvik.vrelmont/app/texts/relativeTime'
import { ext } from './names'
import { type ClientVideo, VIDEOS_SCHEMA } from './state'

const row = {
  titleResolver: 'name',
  subtitleLeftResolver: ({ timeCreated }: ClientVideo) => relativeTime(timeCreated),
  subtitleRightResolver: 'duration',
  imageUrlResolver: 'video.thumbnailurl',
  renderActions: (video: ClientVideo) => <Favorite item={video} schema={VIDEOS_SCHEMA} />,
  onPress: (video: ClientVideo) =>
    navigateTo(ext('VideoDetails'), { video, analyticsPayload: { itemId: video.id, itemName: video.name } }),
}

type VideoRowsProps = Pick<ListLayoutProps, 'list' | 'data' | 'loading'>

export const LargeVideos = (props: VideoRowsProps) => (
  <LargeListLayout {...row} {...props} hasOverlay overlayStyleName="rounded-small" renderOverlayChild={playIcon} />
)

export const CompactVideos = (props: VideoRowsProps) => <CompactListLayout {...row} {...props} />
