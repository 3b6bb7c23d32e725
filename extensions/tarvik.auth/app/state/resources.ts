import { type RequestDescription, type Resource, registerResource } from '@app/resources'
import { API_ENDPOINT, API_ENDPOINT_V2, getClientId } from '@app/settings'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import {
  APP_SETTINGS_SCHEMA,
  AUTH_TOKEN_SCHEMA,
  CUSTOM_LOGIN_SCHEMA,
  CUSTOM_USER_FIELDS_SCHEMA,
  EXTENSION_SETTINGS_SCHEMA,
  TRANSFER_TOKEN_SCHEMA,
  USER_ACCEPT_TOS_SCHEMA,
  USER_APPLE_CREDENTIALS_SCHEMA,
  USER_CREDENTIALS_SCHEMA,
  USER_CUSTOMER_CREDENTIALS_SCHEMA,
  USER_DEVICE_CREDENTIALS_SCHEMA,
  USER_FACEBOOK_CREDENTIALS_SCHEMA,
  USER_GOOGLE_CREDENTIALS_SCHEMA,
  USER_LOGIN_TOKEN_SCHEMA,
  USER_MAGIC_LINK_CREDENTIALS_SCHEMA,
  USER_OAUTH_CREDENTIALS_SCHEMA,
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
} from './schemas'

/** Joins an address. Slashes around `path` are optional. The query isn't encoded, because it may contain placeholders. */
function join(root: string, path: string, ...query: string[]): string {
  const parts = query.flatMap(part => part.split('&')).filter(Boolean)
  return `${root}${`/${path}/`.replace(/\/+/g, '/')}${parts.length ? `?${parts.join('&')}` : ''}`
}

const account =
  (root: string) =>
  (path: string, query = ''): string =>
    join(root, `users/${path}`, query, `client_id=${getClientId()}`)

export const createAccountApiEndpoint = account(API_ENDPOINT)
export const createAccountApiV2Endpoint = account(API_ENDPOINT_V2)
export const createClientApiEndpoint = (path: string, query = ''): string =>
  join(API_ENDPOINT, `clients/${getClientId()}/${path}`, query)

const plain = (schema: string, endpoint: string, method?: string): Resource => ({
  schema,
  request: { endpoint, method, resourceType: 'JSON' },
})

const needed = ({ schema, request }: Resource): Resource => ({ schema, request: { ...request, isNeeded: true } })
const listOf = ({ schema, request }: Resource): Resource => ({ schema, request: { ...request, isList: true } })

/** A JSON:API resource. `create` changes the request that creates a record, for example its address. */
export const jsonApi = (schema: string, endpoint: string, create: Partial<RequestDescription> = {}): Resource => ({
  schema,
  request: { endpoint },
  actions: { create: { request: create } },
})

/** Called once per app start. */
export function registerResources() {
  const resources = [
    needed(plain(APP_SETTINGS_SCHEMA, createClientApiEndpoint('app-settings'))),
    listOf(plain(CUSTOM_USER_FIELDS_SCHEMA, createClientApiEndpoint('custom-fields'))),
    needed(plain(EXTENSION_SETTINGS_SCHEMA, createClientApiEndpoint('extensions'))),
    plain(USER_ACCEPT_TOS_SCHEMA, createAccountApiEndpoint('accept-tos/', '{query*}'), 'POST'),
    plain(USER_CREDENTIALS_SCHEMA, createAccountApiEndpoint('authenticate/'), 'POST'),
    plain(USER_CUSTOMER_CREDENTIALS_SCHEMA, createAccountApiEndpoint('customer-login/'), 'POST'),
    jsonApi(USER_FACEBOOK_CREDENTIALS_SCHEMA, createAccountApiV2Endpoint('fb-authenticate/')),
    jsonApi(USER_APPLE_CREDENTIALS_SCHEMA, createAccountApiEndpoint('apple-login/')),
    jsonApi(USER_GOOGLE_CREDENTIALS_SCHEMA, createAccountApiV2Endpoint('google-signin/')),
    jsonApi(USER_DEVICE_CREDENTIALS_SCHEMA, createAccountApiEndpoint('device-login/')),
    jsonApi(USER_PROFILE_SCHEMA, createAccountApiEndpoint('profile/'), { endpoint: createAccountApiEndpoint('create/') }),
    jsonApi(AUTH_TOKEN_SCHEMA, createAccountApiEndpoint('token/')),
    plain(USER_EXTERNAL_TOKEN_SCHEMA, createAccountApiEndpoint('external-token/'), 'GET'),
    jsonApi(TRANSFER_TOKEN_SCHEMA, createAccountApiEndpoint('permission-transfer-token/', '{query*}')),
    plain(CUSTOM_LOGIN_SCHEMA, createAccountApiEndpoint('customer-login/', '{query*}'), 'POST'),
    plain(VALIDATE_SESSION_SCHEMA, createAccountApiEndpoint('validate-session/')),
    jsonApi(USER_OAUTH_CREDENTIALS_SCHEMA, createAccountApiEndpoint('login/')),
    jsonApi(USER_LOGIN_TOKEN_SCHEMA, `${API_ENDPOINT}/users/login/{?query*}`),
    jsonApi(USER_MAGIC_LINK_CREDENTIALS_SCHEMA, createAccountApiEndpoint('magic-link/')),
  ]
  for (const resource of resources) registerResource(resource)
}
