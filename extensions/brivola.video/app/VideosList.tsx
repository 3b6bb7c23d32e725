import { bindStyle } from '@app/kit'
import { CmsListScreen } from 'brivola.cms/app/lists/CmsListScreen'
import { Favorite } from 'brivola.favorites/app/Favorite'
import { FavoritesListScreen } from 'brivola.favorites/app/FavoritesListScreen'
import type { ListLayoutProps } from 'brivola.layouts/app/listParts'
import { CompactListLayout } from 'brivola.layouts/app/lists/CompactListLayout'
import { LargeListLayout } from 'brivola.layouts/app/lists/LargeListLayout'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { playIcon } from 'brivola.rss/app/videos/VideoRows'
import { Ago } from 'tarvik.vrelmont/app/texts/Ago'
import { ext } from './names'
import { type ClientVideo, getLatestVideos, VIDEOS_SCHEMA } from './state'

const row = {
  titleResolver: 'name',
  subtitleLeftResolver: ({ timeCreated }: ClientVideo) => timeCreated && <Ago time={timeCreated} />,
  subtitleRightResolver: 'duration',
  imageUrlResolver: 'video.thumbnailurl',
  renderActions: (video: ClientVideo) => <Favorite item={video} schema={VIDEOS_SCHEMA} />,
  onPress: (video: ClientVideo) =>
    navigateTo(ext('VideoDetails'), { video, analyticsPayload: { itemId: video.id, itemName: video.name } }),
}

type VideoRowsProps = Pick<ListLayoutProps, 'list' | 'data' | 'loading'>

const LargeVideos = (props: VideoRowsProps) => (
  <LargeListLayout {...row} {...props} hasOverlay overlayStyleName="rounded-small" renderOverlayChild={playIcon} />
)

const CompactVideos = (props: VideoRowsProps) => <CompactListLayout {...row} {...props} />

const source = { schema: VIDEOS_SCHEMA, lists: getLatestVideos }

/** Lists the videos of the category that the customer has chosen. */
export const VideosList = bindStyle(ext('VideosList'))<ScreenProps>(props => (
  <CmsListScreen<ClientVideo> {...props} {...source} renderList={list => <LargeVideos list={list} />} />
))

export const VideosCompactList = bindStyle(ext('VideosCompact'))<ScreenProps>(props => (
  <CmsListScreen<ClientVideo> {...props} {...source} renderList={list => <CompactVideos list={list} />} />
))

/** Lists the customer's favourite videos. */
export const MyVideosList = bindStyle(ext('MyVideosList'))(() => (
  <FavoritesListScreen<ClientVideo>
    schema={VIDEOS_SCHEMA}
    renderData={(videos, isLoading) => <LargeVideos data={videos} loading={isLoading} />}
  />
))

export const MyVideosCompactList = bindStyle(ext('MyVideosCompactList'))(() => (
  <FavoritesListScreen<ClientVideo>
    schema={VIDEOS_SCHEMA}
    renderData={(videos, isLoading) => <CompactVideos data={videos} loading={isLoading} />}
  />
))
