import { client } from '../../app/build/client'

const { clientSlug, linkDomains } = client.build

/** A link of the client's own: what a message, a poster or another app opens the app with. */
export const linkWith = (payload: object) =>
  `https://${clientSlug}.${linkDomains.production}/?data=${encodeURIComponent(JSON.stringify(payload))}`
