import { path, type Resource, registerResource, reloadOnChange } from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { CUSTOMER_RELATIONSHIP_SCHEMA, SHOP_CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import {
  ACTIVATED_PROMO_BOUNTIES_SCHEMA,
  ACTIVITY_FEED_SCHEMA,
  CLIENT_BOUNTY_SCHEMA,
  FAVOURITE_REWARDS,
  FETCHED_PROMO_BOUNTIES_SCHEMA,
  FILTERED_BOUNTIES_SCHEMA,
  FILTERED_CONTESTS_SCHEMA,
  LOYALTY_QUERY_KEYS,
  POINT_POOL_RELATIONSHIP_SCHEMA,
  REDEEM_COUPON_SCHEMA,
  SEND_POINTS_SCHEMA,
  SHOP_BOUNTIES_SCHEMA,
} from '../names'

const QUERY = '{?query*}'

const plain = (schema: string, address: string, isList = false): Resource => ({
  schema,
  request: { endpoint: API_ENDPOINT + address, resourceType: 'JSON', isList },
})
const jsonApi = (schema: string, address: string, actions?: Resource['actions']): Resource => ({
  schema,
  request: { endpoint: API_ENDPOINT + address },
  actions,
})

/** Registers the addresses from which the app loads its data. Called at startup, before the first request. */
export function registerResources(): void {
  const client = path`/clients/${getClientId()}`
  const relationships = '/customer-relationships'
  const resources = [
    plain(CUSTOMER_RELATIONSHIP_SCHEMA, relationships + path`/client/${getClientId()}/`),
    plain(CLIENT_BOUNTY_SCHEMA, `${client}/bounties-list/`),
    plain(FETCHED_PROMO_BOUNTIES_SCHEMA, `${relationships}/promo-bounties/`, true),
    plain(ACTIVATED_PROMO_BOUNTIES_SCHEMA, `${relationships}/activated-promo-bounties/`, true),
    plain(REDEEM_COUPON_SCHEMA, `/clients/{clientId}/redeem/${QUERY}`),
    jsonApi(SHOP_BOUNTIES_SCHEMA, `${client}/bounties/${QUERY}`),
    jsonApi(FILTERED_BOUNTIES_SCHEMA, `${client}/bounties/${QUERY}`, {
      update: { request: { endpoint: `${API_ENDPOINT}${client}/bounties/{bountyId}/${QUERY}` } },
    }),
    jsonApi(FILTERED_CONTESTS_SCHEMA, `${client}/contests/${QUERY}`),
    jsonApi(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA, `${relationships}/shop/`),
    jsonApi(ACTIVITY_FEED_SCHEMA, relationships + path`/${getClientId()}/activity-feed/` + QUERY),
    jsonApi(FAVOURITE_REWARDS, `${client}/favourite-rewards/${QUERY}`),
    jsonApi(POINT_POOL_RELATIONSHIP_SCHEMA, `${client}/point-pool-relationships/${QUERY}`),
    jsonApi(SEND_POINTS_SCHEMA, `${relationships}/u2u-transfer/${QUERY}`),
  ]
  for (const resource of resources) registerResource(resource)
  reloadOnChange('points', ...Object.values(LOYALTY_QUERY_KEYS), SHOP_BOUNTIES_SCHEMA, FILTERED_CONTESTS_SCHEMA)
  reloadOnChange(
    'language',
    ...Object.values(LOYALTY_QUERY_KEYS),
    SHOP_BOUNTIES_SCHEMA,
    FILTERED_BOUNTIES_SCHEMA,
    FILTERED_CONTESTS_SCHEMA,
  )
}
