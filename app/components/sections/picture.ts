import { getBuildConfig } from '@app/client'

export const picture = (name: string) => ({ uri: `${getBuildConfig().serverApiEndpoint}/media/${name}` })
