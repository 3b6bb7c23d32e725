import { API_ENDPOINT, getClientId } from '@app/client'
import { request } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { getDeviceInfo } from 'tarvik.vrelmont/app/deviceRecord/getDeviceInfo'
import { isSuccessful } from 'tarvik.vrelmont/app/responses/resolveResponse'
import { AsyncStorageUtils } from 'tarvik.vrelmont/app/storage/AsyncStorageUtils'
import { setupScreenSettings } from '../country/setupScreenSettings'
import { getAuthHeader } from './authHeader'

const json = { Accept: 'application/json', 'Content-Type': 'application/json' }

interface Call {
  method?: string
  query?: Record<string, string | number | boolean>
  body?: object
  withToken?: boolean
}

function send(path: string, { method, query = {}, body, withToken }: Call): Promise<Response> {
  const parameters = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
  const address = `${API_ENDPOINT}/users/${path}/${parameters.length ? `?${parameters.join('&')}` : ''}`
  const authorization = withToken && getAuthHeader(getStore().getState())
  return request(address, {
    method,
    headers: { ...json, ...(authorization && { Authorization: authorization }) },
    body: body && JSON.stringify(body),
  })
}

/** Tells what went wrong, never what was sent: these calls carry addresses, codes and passwords. */
const kindOf = (error: unknown) => (error instanceof Error ? `${error.name} ${error.message}` : String(error))

let guess: Promise<string> | undefined

async function askForCountry(): Promise<string> {
  try {
    return (await (await send('geolocate-ip', {})).json()).country ?? ''
  } catch (error) {
    console.error('Error occurred while getting guessed country', kindOf(error))
    return ''
  }
}

export interface IdentifierCheck {
  isEmail: boolean
  isPhone: boolean
  hasPassword: boolean
  formattedPhoneNumber: string
  isFraud: boolean
  error: boolean
  isRegistered: boolean
  statusCode?: string
}

const refusedIdentifier = (statusCode: string): IdentifierCheck => ({
  isEmail: false,
  isPhone: false,
  hasPassword: false,
  formattedPhoneNumber: '',
  isFraud: false,
  error: true,
  isRegistered: false,
  statusCode,
})

/** Account calls outside the resource layer. None of them rejects: each has an answer for a failure. */
export const authService = {
  async updateLocale(locale: string): Promise<unknown> {
    try {
      const query = { client_id: getClientId() }
      return await send('profile/locale', { method: 'PATCH', query, body: { locale }, withToken: true })
    } catch (error) {
      console.error(kindOf(error))
      return error
    }
  },

  async requestOTP(email: string): Promise<{ success: boolean }> {
    try {
      const response = await send('request-otp', { method: 'POST', query: { client_id: getClientId() }, body: { email } })
      return { success: isSuccessful(response) }
    } catch {
      return { success: false }
    }
  },

  async verifyOTP(email: string, otp: string): Promise<{ success: boolean; token?: string }> {
    try {
      const response = await send('verify-otp', { query: { client_id: getClientId(), email, otp } })
      if (!isSuccessful(response)) return { success: false }
      return { success: true, token: (await response.json()).vrelmont_auth_token }
    } catch {
      return { success: false }
    }
  },

  /** The country in which the device seems to be; asked once for each start. */
  guessCountry(): Promise<string> {
    const isOff = !setupScreenSettings.shouldGuessCountry() || AsyncStorageUtils.getCachedItem('disable_guessed_country_alert')
    const timeOut = () =>
      new Promise<string>(resolve => setTimeout(() => resolve(''), setupScreenSettings.getGuessCountryTimeout()))
    guess ??= isOff ? Promise.resolve('') : Promise.race([askForCountry(), timeOut()])
    return guess
  },

  async getTosStatus(country_code = ''): Promise<{ success: boolean; data?: any; error?: unknown }> {
    try {
      const response = await send('tos-status', { query: { country_code }, withToken: true })
      const data = await response.json()
      if (!isSuccessful(response)) return { success: false, data }
      return { success: true, data: { ...data, required: data.code === 'TOS_REQUIRED' } }
    } catch (error) {
      console.log('Error occurred while getting ToS status', kindOf(error))
      return { success: false, error }
    }
  },

  async getMagicLinkForNewApp(): Promise<string> {
    try {
      const response = await send('request-login-deeplink', { withToken: true })
      if (!isSuccessful(response)) throw new Error(`Request failed, ${response.status}, ${response.statusText}`)
      return (await response.json()).login_link ?? ''
    } catch (error) {
      console.error(`Could not get magic link from the server\n${kindOf(error)}`)
      return ''
    }
  },

  /** Whether an e-mail address or phone number has an account, and how its owner can sign in. */
  async checkIdentifier(identifier: string): Promise<IdentifierCheck> {
    try {
      const body = { client_id: getClientId(), identifier, ...(await getDeviceInfo()) }
      const response = await send('check-identifier', { method: 'POST', body })
      const answer = await response.json()
      if (response.status === 400) return refusedIdentifier(answer.status_code || 'INVALID_IDENTIFIER')
      const isUnknown = response.status === 404
      if (!isUnknown && !isSuccessful(response)) return refusedIdentifier('UNEXPECTED_ERROR')
      return {
        isEmail: answer.is_email,
        isPhone: answer.is_phone_number,
        hasPassword: answer.has_password,
        formattedPhoneNumber: answer.phone_number,
        isFraud: answer.is_fraud ?? false,
        error: false,
        isRegistered: !isUnknown,
      }
    } catch {
      return refusedIdentifier('UNEXPECTED_ERROR')
    }
  },

  async loginWithUserField(fields: object): Promise<{ success: boolean; token?: string; code?: string }> {
    try {
      const response = await send('login', {
        method: 'POST',
        query: { client_id: getClientId(), login_only: true },
        body: { data: { attributes: { ...fields, auth_method: 'user_field' } } },
      })
      if (response.status >= 500) return { success: false, code: 'UNEXPECTED_ERROR' }
      const answer = await response.json()
      const token = answer.access_token || answer.token
      return token ? { success: true, token } : { success: false, code: 'INVALID_CREDENTIALS' }
    } catch (error) {
      console.warn('Could not login using user_field auth method', (error as Error)?.name)
      return { success: false, code: 'UNEXPECTED_ERROR' }
    }
  },
}
