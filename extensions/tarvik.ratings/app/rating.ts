import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'

/** The event that is rated; its fields travel as they are. */
export type LocationIdentifier = Record<string, string | number | undefined>

interface Grade {
  value: number
  title: string
}

/** The client's review pages elsewhere. */
export interface Referral {
  facebook?: string
  google?: string
}

/** The names of the grades are German in every language. */
const builtInScale: Grade[] = ['Nicht genügend', 'Genügend', 'Befriedigend', 'Gut', 'Sehr gut'].map((title, index) => ({
  value: index + 1,
  title,
}))

/** The grades to choose from; the first one stands for "not chosen yet". */
export function gradesOf(scale: Grade[] = builtInScale, placeholder: string): Grade[] {
  return scale[0]?.value === 0 ? scale : [{ value: 0, title: placeholder }, ...scale]
}

export interface Rating {
  score: number
  comment?: string
  locationIdentifier?: LocationIdentifier
  shop?: { value?: string | number }
}

/** Sends a rating. The answer holds review pages when the client would like to be rated there, too. */
export async function sendRating({ score, comment, locationIdentifier, shop }: Rating): Promise<Referral | undefined> {
  const body = { comment, score, ...locationIdentifier, ...(shop?.value !== undefined && { shop: shop.value }) }
  const address = path`/customer-relationships/${getClientId()}/ratings/`
  const { referral } = await apiRequest<{ referral?: Referral }>(address, { method: 'POST', body })
  return referral?.google || referral?.facebook ? referral : undefined
}

/** Code → title and message; texts that are German in every language. */
export const errorTitles = { RATING_ALREADY_SUBMITTED: 'Hinweis', UNEXPECTED_ERROR: 'Fehler' }
export const errorMessages = {
  RATING_ALREADY_SUBMITTED: 'Die Bewertung wurde bereits abgegeben',
  UNEXPECTED_ERROR: 'Es ist ein unerwarteter Fehler aufgetreten',
}
