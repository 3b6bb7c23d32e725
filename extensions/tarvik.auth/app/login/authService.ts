import { isLoadFailure, isThrottled, kindOf, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getDeviceInfo } from 'tarvik.vrelmont/app/device/getDeviceInfo'
import { getServerMessage } from 'tarvik.vrelmont/app/errors/errorTexts'
import { setupScreenSettings } from '../country/setupScreenSettings'

const users = (path: string) => `/users/${path}/`

const signedOut = { token: null }

/**
 * Returns whether the server has rejected the request. Server errors, rate limits and lost responses don't count, and neither does
 * a status 403 without JSON, which comes from a firewall.
 */
export function isRefusal(error: unknown): boolean {
  const { reason, status = 0, data } = readFailure(error)
  const isFirewall = status === 403 && data === undefined
  return reason === 'refused' && status < 500 && !isThrottled(error) && !isFirewall
}

/** Returns whether the server rejected the code or password. Errors in loading the profile don't count. */
export const isLoginRefused = (error: unknown): boolean =>
  isLoadFailure(error) && error.meta.operation === 'create' && isRefusal(error)

/** Returns whether the server has rejected the request without a message for the customer, so that the app explains it. */
const isUnexplainedRefusal = (error: unknown): boolean => isRefusal(error) && !getServerMessage(error)

let guess: Promise<string> | undefined

async function askForCountry(): Promise<string> {
  try {
    return (await apiRequest<{ country?: string }>(users('geolocate-ip'), signedOut)).country ?? ''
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
  /** Says why `error` is true. */
  statusCode?: string
  /** The caught error if the server couldn't check the identifier, or has a message for the customer. */
  failure?: unknown
}

const failedCheck = (statusCode: string, failure?: unknown): IdentifierCheck => ({
  isEmail: false,
  isPhone: false,
  hasPassword: false,
  formattedPhoneNumber: '',
  isFraud: false,
  error: true,
  isRegistered: false,
  statusCode,
  failure,
})

interface IdentifierAnswer {
  is_email: boolean
  is_phone_number: boolean
  has_password: boolean
  phone_number: string
  /** Warns new customers that this device already has an account. Servers mustn't count deleted or anonymous ones. */
  is_fraud: boolean
}

const describeIdentifier = (answer: Partial<IdentifierAnswer>, isRegistered: boolean): IdentifierCheck => ({
  isEmail: answer.is_email ?? false,
  isPhone: answer.is_phone_number ?? false,
  hasPassword: answer.has_password ?? false,
  formattedPhoneNumber: answer.phone_number ?? '',
  isFraud: answer.is_fraud ?? false,
  error: false,
  isRegistered,
})

/** Whether the customer has to accept terms, and the addresses of the documents. */
interface TosStatus {
  code?: string
  tos_file?: string
  privacy_file?: string
}

/** Account requests that don't use the store. They never reject: the result says whether the request has failed. */
export const authService = {
  async updateLocale(locale: string): Promise<unknown> {
    try {
      return await apiRequest(users('profile/locale'), { method: 'PATCH', query: { client_id: getClientId() }, body: { locale } })
    } catch (error) {
      console.error('The language of the profile could not be changed', kindOf(error))
      return error
    }
  },

  async requestOTP(email: string): Promise<{ success: boolean; error?: unknown }> {
    try {
      const query = { client_id: getClientId() }
      await apiRequest(users('request-otp'), { ...signedOut, method: 'POST', query, body: { email } })
      return { success: true }
    } catch (error) {
      return { success: false, error }
    }
  },

  /**
   * If the code is wrong, `success` is false. If the code couldn't be checked, or the server has a message for the customer,
   * `error` is set, too.
   */
  async verifyOTP(email: string, otp: string): Promise<{ success: boolean; token?: string; error?: unknown }> {
    try {
      const query = { client_id: getClientId(), email, otp }
      const answer = await apiRequest<{ vrelmont_auth_token?: string }>(users('verify-otp'), { ...signedOut, query })
      return { success: true, token: answer.vrelmont_auth_token }
    } catch (error) {
      return isUnexplainedRefusal(error) ? { success: false } : { success: false, error }
    }
  },

  /** Returns the country in which the device seems to be. Sends only one request per app start. */
  guessCountry(): Promise<string> {
    const isOff = !setupScreenSettings.shouldGuessCountry() || AsyncStorageUtils.getCachedItem('disable_guessed_country_alert')
    const timeOut = () =>
      new Promise<string>(resolve => setTimeout(() => resolve(''), setupScreenSettings.getGuessCountryTimeout()))
    guess ??= isOff ? Promise.resolve('') : Promise.race([askForCountry(), timeOut()])
    return guess
  },

  async getTosStatus(
    country_code = '',
  ): Promise<{ success: boolean; data?: TosStatus & { required?: boolean }; error?: unknown }> {
    try {
      const data = await apiRequest<TosStatus>(users('tos-status'), { query: { country_code } })
      return { success: true, data: { ...data, required: data.code === 'TOS_REQUIRED' } }
    } catch (error) {
      if (isRefusal(error)) return { success: false, data: readFailure<TosStatus>(error).answer }
      console.log('Error occurred while getting ToS status', kindOf(error))
      return { success: false, error }
    }
  },

  async getMagicLinkForNewApp(): Promise<string> {
    try {
      return (await apiRequest<{ login_link?: string }>(users('request-login-deeplink'))).login_link ?? ''
    } catch (error) {
      console.error(`Could not get magic link from the server\n${kindOf(error)}`)
      return ''
    }
  },

  /** Returns whether an email address or phone number has an account, and whether that account has a password. */
  async checkIdentifier(identifier: string): Promise<IdentifierCheck> {
    try {
      const body = { client_id: getClientId(), identifier, ...(await getDeviceInfo()) }
      return describeIdentifier(
        await apiRequest<IdentifierAnswer>(users('check-identifier'), { ...signedOut, method: 'POST', body }),
        true,
      )
    } catch (error) {
      const { status, answer } = readFailure<IdentifierAnswer & { status_code: string }>(error)
      if (status === 404 && answer) return describeIdentifier(answer, false)
      if (status === 400 && isUnexplainedRefusal(error)) return failedCheck(answer?.status_code || 'INVALID_IDENTIFIER')
      return failedCheck('UNEXPECTED_ERROR', error)
    }
  },

  async loginWithUserField(fields: object): Promise<{ success: boolean; token?: string; code?: string; failure?: unknown }> {
    try {
      const answer = await apiRequest<{ access_token?: string; token?: string }>(users('login'), {
        ...signedOut,
        method: 'POST',
        query: { client_id: getClientId(), login_only: true },
        body: { data: { attributes: { ...fields, auth_method: 'user_field' } } },
      })
      const token = answer.access_token || answer.token
      return token ? { success: true, token } : { success: false, code: 'INVALID_CREDENTIALS' }
    } catch (error) {
      console.warn('Could not login using user_field auth method', kindOf(error))
      return isUnexplainedRefusal(error)
        ? { success: false, code: 'INVALID_CREDENTIALS' }
        : { success: false, code: 'UNEXPECTED_ERROR', failure: error }
    }
  },
}
