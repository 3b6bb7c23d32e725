import { API_ENDPOINT, getClientId, isApiUrl } from '@app/client'
import { path, request } from '@app/resources'
import { isSuccessful } from 'tarvik.vrelmont/app/responses/resolveResponse'
import type { Id } from '../records'
import { createUrl } from '../requests/createUrl'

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
  point_pool_type?: string
  /** "DD.MM.YYYY HH:mm:ss" */
  created: string
  customer_relationship?: { shop?: { title?: string } | null } | null
  metadata?: { has_digital_receipt?: boolean; receipt_id?: Id } | null
}

export interface ActivityPage {
  count: number
  results: Activity[]
  /** Address of the following page. */
  next: string | null
  previous: string | null
}

const PAGE_SIZE = 15
const noActivities: ActivityPage = { count: 0, results: [], next: null, previous: null }

function load(address: string, accessToken?: string | null): Promise<Response> {
  if (!accessToken) throw new Error('no access token passed')
  return request(address, { headers: { Accept: 'application/json', Authorization: `Token ${accessToken}` } })
}

function readPage(response: Response): Promise<ActivityPage> {
  if (!isSuccessful(response)) throw new Error(`Network response was not ok: ${response.status}`)
  return response.json()
}

/** The newest events. A customer without any gets an empty page. */
export async function fetchActivities(accessToken?: string | null, params: Record<string, unknown> = {}): Promise<ActivityPage> {
  const { limit = PAGE_SIZE, ...others } = params
  const address = `${API_ENDPOINT}${path`/customer-relationships/${getClientId()}/activity-feed/`}`
  const response = await load(createUrl(address, { limit, ...others }), accessToken)
  return response.status === 404 ? noActivities : readPage(response)
}

/** The request carries the customer's token, so the address the server names must be its own. */
export async function fetchNextActivitiesPage(accessToken: string | null | undefined, address: string): Promise<ActivityPage> {
  if (!isApiUrl(address)) throw new Error('The next page lies on another server')
  return readPage(await load(address, accessToken))
}
