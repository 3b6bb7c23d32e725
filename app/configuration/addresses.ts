/**
 * The servers of this build. The sample client lives on the development server, which puts its real addresses in place of
 * these when it serves the configuration document.
 */
export const api = process.env.EXPO_PUBLIC_SERVER ?? 'http://localhost:4180'
export const outside = process.env.EXPO_PUBLIC_OUTSIDE ?? 'http://localhost:4181'
export const media = `${api}/media`
