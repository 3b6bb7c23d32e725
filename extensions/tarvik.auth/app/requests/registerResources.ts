import { API_ENDPOINT } from '@app/client'
import { type RequestDescription, type Resource, registerResource } from '@app/resources'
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
  USER_EXTERNAL_TOKEN_SCHEMA,
  USER_FACEBOOK_CREDENTIALS_SCHEMA,
  USER_GOOGLE_CREDENTIALS_SCHEMA,
  USER_LOGIN_TOKEN_SCHEMA,
  USER_MAGIC_LINK_CREDENTIALS_SCHEMA,
  USER_OAUTH_CREDENTIALS_SCHEMA,
  USER_PROFILE_SCHEMA,
  VALIDATE_SESSION_SCHEMA,
} from '../state/schemas'
import {
  createAccountApiEndpoint as account,
  createAccountApiV2Endpoint as accountV2,
  createClientApiEndpoint as client,
} from './endpoints'

const sendsJson = { 'Content-Type': 'application/json' }

const plain = (schema: string, endpoint: string, method?: string): Resource => ({
  schema,
  request: { endpoint, method, resourceType: 'JSON', headers: sendsJson },
})

/** A JSON:API resource; its `create` sends JSON, and may go elsewhere. */
const jsonApi = (schema: string, endpoint: string, create: Partial<RequestDescription> = {}): Resource => ({
  schema,
  request: { endpoint, headers: { Accept: 'application/vnd.api+json' } },
  actions: { create: { request: { ...create, headers: sendsJson } }, update: { request: { headers: sendsJson } } },
})

/** Called once for each start, before any of them is asked for. */
export function registerResources() {
  const resources = [
    plain(APP_SETTINGS_SCHEMA, client('app-settings')),
    plain(CUSTOM_USER_FIELDS_SCHEMA, client('custom-fields')),
    plain(EXTENSION_SETTINGS_SCHEMA, client('extensions')),
    plain(USER_ACCEPT_TOS_SCHEMA, account('accept-tos/', '{query*}'), 'POST'),
    plain(USER_CREDENTIALS_SCHEMA, account('authenticate/'), 'POST'),
    plain(USER_CUSTOMER_CREDENTIALS_SCHEMA, account('customer-login/'), 'POST'),
    jsonApi(USER_FACEBOOK_CREDENTIALS_SCHEMA, accountV2('fb-authenticate/')),
    jsonApi(USER_APPLE_CREDENTIALS_SCHEMA, account('apple-login/')),
    jsonApi(USER_GOOGLE_CREDENTIALS_SCHEMA, accountV2('google-signin/')),
    jsonApi(USER_DEVICE_CREDENTIALS_SCHEMA, account('device-login/')),
    jsonApi(USER_PROFILE_SCHEMA, account('profile/'), { endpoint: account('create/') }),
    jsonApi(AUTH_TOKEN_SCHEMA, account('token/')),
    plain(USER_EXTERNAL_TOKEN_SCHEMA, account('external-token/'), 'GET'),
    jsonApi(TRANSFER_TOKEN_SCHEMA, account('permission-transfer-token/', '{query*}')),
    plain(CUSTOM_LOGIN_SCHEMA, account('customer-login/', '{query*}'), 'POST'),
    plain(VALIDATE_SESSION_SCHEMA, account('validate-session/')),
    jsonApi(USER_OAUTH_CREDENTIALS_SCHEMA, account('login/')),
    jsonApi(USER_LOGIN_TOKEN_SCHEMA, `${API_ENDPOINT}/users/login/{?query*}`),
    jsonApi(USER_MAGIC_LINK_CREDENTIALS_SCHEMA, account('magic-link/')),
  ]
  for (const resource of resources) registerResource(resource)
}
