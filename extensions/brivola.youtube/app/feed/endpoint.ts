import { getBuildConfig } from '@app/client'
import { registerResource } from '@app/resources'
import { ext } from '../names'

export const YOUTUBE_VIDEOS_SCHEMA = ext('videos')
export const API_ENDPOINT = `${getBuildConfig().outside.youtube}/youtube/v3/{type}{?query*}`

export const request = { endpoint: API_ENDPOINT, resourceType: 'JSON' } as const

export function appDidMount(): void {
  registerResource({ schema: YOUTUBE_VIDEOS_SCHEMA, request })
}
