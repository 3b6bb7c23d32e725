import client from '@client/client.json'

/**
 * The servers of this build. The sample client lives on the development server, which puts its real addresses in place of
 * these when it serves the configuration document.
 */
export const api = process.env.EXPO_PUBLIC_SERVER ?? client.servers.api
export const outside = process.env.EXPO_PUBLIC_OUTSIDE ?? client.servers.outside
export const media = `${api}/media`
