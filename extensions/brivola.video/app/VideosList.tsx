import { bindStyle } from '@app/kit'
import { CmsListScreen } from 'brivola.cms/app/lists/CmsListScreen'
import { FavoritesListScreen } from 'brivola.favorites/app/FavoritesListScreen'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { ext } from './names'
import { CompactVideos, LargeVideos } from './rows'
import { type ClientVideo, getLatestVideos, VIDEOS_SCHEMA } from './state'

const source = { schema: VIDEOS_SCHEMA, lists: getLatestVideos }

/** The videos of a category that the customer chooses. */
export const VideosList = bindStyle(ext('VideosList'))((props: ScreenProps) => (
  <CmsListScreen<ClientVideo> {...props} {...source} renderList={list => <LargeVideos list={list} />} />
))

export const VideosCompactList = bindStyle(ext('VideosCompact'))((props: ScreenProps) => (
  <CmsListScreen<ClientVideo> {...props} {...source} renderList={list => <CompactVideos list={list} />} />
))

/** Those that the customer has marked. */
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
