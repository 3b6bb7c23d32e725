import { API_ENDPOINT } from '@app/client'
import { find, registerResource as register } from '@app/resources'
import { LOYALTY_CARD_SCHEMA } from './names'

export const registerResource = () =>
  register({
    schema: LOYALTY_CARD_SCHEMA,
    request: {
      endpoint: `${API_ENDPOINT}/customer-relationships/loyalty_card/{?query*}`,
      headers: { Accept: 'application/vnd.api+json' },
    },
  })

export const fetchLoyaltyCard = () => find(LOYALTY_CARD_SCHEMA, '', { query: { type: LOYALTY_CARD_SCHEMA } })
