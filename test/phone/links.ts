import { client } from '../../app/build/client'

const { clientSlug, linkDomains } = client.build

/** Makes a link on the client's own domain. Messages, posters and other apps open the app with such links. */
export const linkWith = (payload: object) =>
  `https://${clientSlug}.${linkDomains.production}/?data=${encodeURIComponent(JSON.stringify(payload))}`
