import { ext } from '../names'

export const APP_SETTINGS_SCHEMA = ext('appsettings')
export const CUSTOM_USER_FIELDS_SCHEMA = ext('custom-user-fields')
export const EXTENSION_SETTINGS_SCHEMA = ext('extensionsettings')
export const USER_PROFILE_SCHEMA = ext('user-profile')
export const VALIDATE_SESSION_SCHEMA = ext('validateSession')
/** The card that `tarvik.loyalty-card` loads. It is cleared when another customer signs in. */
export const LOYALTY_CARD_SCHEMA = 'tarvik.loyalty-card.LOYALTY_CARD'
export const TRANSFER_TOKEN_SCHEMA = ext('TRANSFER_TOKEN_SCHEMA')
export const USER_CREDENTIALS_SCHEMA = ext('user-credentials')
export const USER_CUSTOMER_CREDENTIALS_SCHEMA = ext('user-customer-credentials')
export const AUTH_TOKEN_SCHEMA = ext('tokens')
export const CUSTOM_LOGIN_SCHEMA = ext('custom-login')
export const USER_FACEBOOK_CREDENTIALS_SCHEMA = ext('user-facebook-credentials')
export const USER_GOOGLE_CREDENTIALS_SCHEMA = ext('google-credentials')
export const USER_APPLE_CREDENTIALS_SCHEMA = ext('user-apple-credentials')
export const USER_OAUTH_CREDENTIALS_SCHEMA = ext('user-oauth-credentials')
export const USER_MAGIC_LINK_CREDENTIALS_SCHEMA = ext('magic-link-token')
export const USER_DEVICE_CREDENTIALS_SCHEMA = ext('device-login')
export const USER_LOGIN_TOKEN_SCHEMA = ext('user-login-token-schema')
export const USER_ACCEPT_TOS_SCHEMA = ext('user-accept-tos')
