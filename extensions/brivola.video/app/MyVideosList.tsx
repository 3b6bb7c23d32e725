import { bindStyle } from '@app/kit'
import { FavoritesListScreen } from 'brivola.favorites/app/FavoritesListScreen'
import { ext } from './names'
import { CompactVideos, LargeVideos } from './rows'
import { type ClientVideo, VIDEOS_SCHEMA } from './state'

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
