import client from '@client/client.json'

/**
 * The servers of this build: `api` is the client's server, `outside` the one for pages and services of other companies. For the
 * sample client, both are the development server.
 */
export const api = process.env.EXPO_PUBLIC_SERVER ?? client.servers.api
export const outside = process.env.EXPO_PUBLIC_OUTSIDE ?? client.servers.outside
export const media = `${api}/media`
