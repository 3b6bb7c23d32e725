import type { FailureReason, LoadFailure, Meta, Params, RequestFailure } from '../types'
import { FAILURE, withoutRequest } from './actions'

export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isNumber = (value: unknown): value is number => typeof value === 'number'
const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

/** Adds `code` and `data` to an error response. Some servers put `code` inside `data`, and others send no `data` at all. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: [response.code, Object(data).code].find(isText), data }
}

/** Creates the error for a failed request. It never contains data that the app has sent. */
export function requestFailure(reason: FailureReason, status?: number, response?: unknown): RequestFailure {
  const message = isRecord(response) && typeof response.message === 'string' ? response.message : undefined
  const hasResponse = response !== undefined && response !== null
  return {
    error: true,
    ...(status && { status }),
    ...(message && { message }),
    payload: { reason, ...(status && { status }), ...(hasResponse && { response: fillUp(response) }) },
  }
}

/** Returns true if an error comes from a failed request, and false if it comes from a bug. */
export const isRequestFailure = (error: unknown): error is RequestFailure =>
  isRecord(error) && error.error === true && isRecord(error.payload) && 'reason' in error.payload

/** The useful parts of a caught error. */
interface Failure<Answer> {
  /** Why a request has failed. Missing for all other errors. */
  reason?: FailureReason
  status?: number
  /** Error code from the server, or from a service of the device. */
  code?: string
  /** A message that the server has written for the customer. Messages of JavaScript errors are never included. */
  message?: string
  /** The server's whole response. Check every member before using it. */
  answer?: Partial<Answer>
  /** Details from the server: the member `data` of its response, or the whole response if that is missing. */
  data?: unknown
}

/** Reads a caught error. It may be anything, even undefined. */
export function readFailure<Answer extends object = Record<string, unknown>>(error: unknown): Failure<Answer> {
  if (!isRecord(error)) return {}
  const { reason, status = error.status, response }: Record<string, unknown> = isRecord(error.payload) ? error.payload : {}
  const answer = isRecord(response) ? response : undefined
  const code = [answer?.code, error.code].find(isText)
  const message = isText(error.message) && !(error instanceof Error) ? error.message.trim() : undefined
  return {
    reason,
    status: isNumber(status) ? status : undefined,
    code,
    message,
    answer,
    data: answer?.data ?? response,
  } as Failure<Answer>
}

/**
 * Returns true if the server may have processed a request even though it failed: the connection was lost, the request timed out,
 * a proxy sent a web page instead of the response, or the server crashed.
 */
export function isLost(error: unknown): boolean {
  const { reason, status = 0 } = readFailure(error)
  return status >= 500 || ['network', 'offline', 'timeout', 'unreadable'].includes(reason ?? '')
}

/**
 * Returns true if customers should read that a failed request may have worked. Unlike `isLost`, this is false if the device had no
 * connection. Phones are sometimes wrong about that, so use `isLost` to decide whether to look for the result.
 */
export const mayHaveWorked = (error: unknown): boolean => isLost(error) && readFailure(error).reason !== 'offline'

/**
 * Returns true if the server has refused to process a request, because there were too many. Firebase, which sends codes by SMS,
 * has an error code for that instead of a status.
 */
export function isThrottled(error: unknown): boolean {
  const { status, code } = readFailure(error)
  return status === 429 || code === 'too-many-requests'
}

/**
 * Returns whether a text is an error code, such as INVALID_CODE. Other texts may contain a customer's data, and aren't logged.
 */
const isErrorCode = (code = '') => /^[a-z]+([-_/][a-z]+)*$/i.test(code)

/**
 * Returns where in the app's script an error was created, such as "index.android.bundle:1:53422". Leaves out the rest of the
 * stack, because it contains the error's message.
 */
function placeOf({ stack = '' }: Error): string {
  const [, file, position] = stack.match(/([^\s(@/]+(?:\.js|bundle))[^\s)]*?(:\d+:\d+)/) ?? []
  return file ? file + position : ''
}

/**
 * Describes an error for logs. The description contains nothing that was sent to or received from the server, except error codes.
 */
export function kindOf(error: unknown): string {
  const { reason, status, code } = readFailure(error)
  const kind = reason ? [reason] : error instanceof Error ? [error.name, placeOf(error)] : [typeof error]
  return [...kind, status, isErrorCode(code) && code].filter(Boolean).join(' ')
}

export const failureOf = (meta: Meta, failure: RequestFailure): LoadFailure => ({ type: FAILURE, ...failure, meta })

export const failure = (meta: Meta, reason: FailureReason, status?: number, response?: unknown): LoadFailure =>
  failureOf(meta, requestFailure(reason, status, response))

/** Marks data in the store as failed to load, without sending a request. */
export const loadFailed = (
  schema: string,
  tag = '',
  error: { status?: number; response?: unknown } = {},
  params?: Params,
): LoadFailure => failure(withoutRequest(schema, tag, params), error.status ? 'refused' : 'network', error.status, error.response)
