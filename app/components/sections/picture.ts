import { getBuildConfig } from '@app/shell'

export const picture = (name: string) => ({ uri: `${getBuildConfig().serverApiEndpoint}/media/${name}` })
