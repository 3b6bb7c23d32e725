import { getBuildConfig } from '@app/settings'

export const picture = (name: string) => ({ uri: `${getBuildConfig().serverApiEndpoint}/media/${name}` })
