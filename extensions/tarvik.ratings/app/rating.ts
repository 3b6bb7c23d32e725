import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'

/** The visit or purchase that is rated. Its fields are sent unchanged. */
export type LocationIdentifier = Record<string, string | number | undefined>

interface Grade {
  value: number
  title: string
}

/** Addresses of the client's pages on public review sites. */
export interface Referral {
  facebook?: string
  google?: string
}

/** These grades are in German in all languages. */
const builtInScale: Grade[] = ['Nicht genügend', 'Genügend', 'Befriedigend', 'Gut', 'Sehr gut'].map((title, index) => ({
  value: index + 1,
  title,
}))

/** Returns the grades to choose from. The first one means "not chosen yet". */
export function gradesOf(scale: Grade[] = builtInScale, placeholder: string): Grade[] {
  return scale[0]?.value === 0 ? scale : [{ value: 0, title: placeholder }, ...scale]
}

export interface Rating {
  score: number
  comment?: string
  locationIdentifier?: LocationIdentifier
  shop?: { value?: string | number }
}

/** Sends a rating. Resolves with addresses of public review sites if the client also wants a rating there. */
export async function sendRating({ score, comment, locationIdentifier, shop }: Rating): Promise<Referral | undefined> {
  const body = { comment, score, ...locationIdentifier, ...(shop?.value !== undefined && { shop: shop.value }) }
  const address = path`/customer-relationships/${getClientId()}/ratings/`
  const { referral } = await apiRequest<{ referral?: Referral }>(address, { method: 'POST', body })
  return referral?.google || referral?.facebook ? referral : undefined
}

/** Titles and messages by error code. They are in German in all languages. */
export const errorTitles = { RATING_ALREADY_SUBMITTED: 'Hinweis', UNEXPECTED_ERROR: 'Fehler' }
export const errorMessages = {
  RATING_ALREADY_SUBMITTED: 'Die Bewertung wurde bereits abgegeben',
  UNEXPECTED_ERROR: 'Es ist ein unerwarteter Fehler aufgetreten',
}
