import { isLost, path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { createUrl } from '../friends/shareInvitation'
import type { Id } from '../records'

dayjs.extend(customParseFormat)

/** Whether an activity has earned points, cost points, or neither. */
export enum ActivityClass {
  POINTS_PLUS = 0,
  POINTS_MINUS = 1,
  NO_POINTS = 2,
}

export interface Activity {
  uuid: string
  message: string
  /** Always positive. */
  points?: number
  activity_class: ActivityClass
  activity_code?: string
  point_pool_type?: string
  /** "DD.MM.YYYY HH:mm:ss" */
  created: string
  customer_relationship?: { shop?: { title?: string } }
  shop?: { title?: string }
  metadata?: { has_digital_receipt?: boolean; receipt_id?: Id; type?: string; identifier?: string }
}

/** Lets a translation use a number twice: to choose singular or plural, and to print it with the country's separators. */
export const asCount = (points: number) => ({ valueOf: () => points, toString: () => formatNumberWithLocale(points) })

export const timeOf = ({ created }: Pick<Activity, 'created'>): number => dayjs(created, 'DD.MM.YYYY HH:mm:ss').valueOf()

export interface ActivityPage {
  count: number
  results: Activity[]
  /** Address of the next page. */
  next?: string
}

const PAGE_SIZE = 15
const noActivities: ActivityPage = { count: 0, results: [] }

/** Loads the first page of the customer's history, latest first. If they have no history yet, the page is empty. */
export async function fetchActivities(token?: string | null, params: Record<string, unknown> = {}): Promise<ActivityPage> {
  if (!token) throw new Error('no access token passed')
  const { limit = PAGE_SIZE, ...others } = params
  const address = createUrl(path`/customer-relationships/${getClientId()}/activity-feed/`, { limit, ...others })
  try {
    return await apiRequest(address, { token })
  } catch (error) {
    if (readFailure(error).status === 404) return noActivities
    throw error
  }
}

export const fetchNextActivitiesPage = (token: string | null | undefined, address: string): Promise<ActivityPage> =>
  apiRequest(address, { token })

const MANY = { limit: 100 }
const MAX_PAGES = 10

/** Loads the customer's history, page by page, until an entry is older than `before`. Returns undefined without a response. */
export async function loadHistory(before: number): Promise<Activity[] | undefined> {
  const token = getAccessToken(getStore().getState())
  const found: Activity[] = []
  try {
    let page = await fetchActivities(token, MANY)
    for (let count = 1; ; count++) {
      found.push(...(page.results ?? []).filter(Boolean))
      if (!page.next || count === MAX_PAGES || found.some(entry => timeOf(entry) < before)) return found
      page = await fetchNextActivitiesPage(token, page.next)
    }
  } catch (error) {
    // If the server responds with an error, this client has no history.
    return isLost(error) ? undefined : found
  }
}
