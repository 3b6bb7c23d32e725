import client from '@client/client.json'

/**
 * The servers of this build. The sample client uses the development server, which replaces these addresses with its own when it
 * serves the configuration document.
 */
export const api = process.env.EXPO_PUBLIC_SERVER ?? client.servers.api
export const outside = process.env.EXPO_PUBLIC_OUTSIDE ?? client.servers.outside
export const media = `${api}/media`
