import client from '@client/client.json'

/**
 * The servers of this build: `api` is the client's server, `outside` the one for pages and services of other companies. With the
 * sample client, both are the development server, which puts its own address into the configuration document.
 */
export const api = process.env.EXPO_PUBLIC_SERVER ?? client.servers.api
export const outside = process.env.EXPO_PUBLIC_OUTSIDE ?? client.servers.outside
export const media = `${api}/media`
