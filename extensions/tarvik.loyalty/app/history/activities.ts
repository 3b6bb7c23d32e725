import { path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { createUrl } from '../friends/shareInvitation'
import type { Id } from '../records'

/** What an event did to the customer's points. */
export enum ActivityClass {
  POINTS_PLUS = 0,
  POINTS_MINUS = 1,
  NO_POINTS = 2,
}

export interface Activity {
  uuid: string
  message: string
  /** Without a sign. */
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

export interface ActivityPage {
  count: number
  results: Activity[]
  /** Address of the following page. */
  next?: string
}

const PAGE_SIZE = 15
const noActivities: ActivityPage = { count: 0, results: [] }

/** The newest events. A customer without any gets an empty page. */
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
