import type { FailureReason, LoadFailure, Meta, Params, RequestFailure } from '../types'
import { FAILURE, withoutRequest } from './actions'

export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isNumber = (value: unknown): value is number => typeof value === 'number'
const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

/** Servers put `code` and `data` at different levels. Fills in both, so that callers find them in one place. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: [response.code, Object(data).code].find(isText), data }
}

/** Creates the error with which every failed request rejects. It contains nothing that was sent. */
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

/** False for errors in the code. */
export const isRequestFailure = (error: unknown): error is RequestFailure =>
  isRecord(error) && error.error === true && isRecord(error.payload) && 'reason' in error.payload

/** The readable parts of a caught error or a refusal. */
interface Failure<Answer> {
  /** Only set for failed requests. */
  reason?: FailureReason
  status?: number
  /** Error code from the server or a device service. */
  code?: string
  /** A message from the server for the customer. Never the message of an error in the code. */
  message?: string
  /** The body of the refusal. Check every member before use. */
  answer?: Partial<Answer>
  /** Details from the server: the `data` of the body, or the whole body. */
  data?: unknown
}

/** Reads a caught error safely, whatever it is. */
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
 * True if the server may have processed the request although no valid answer arrived: the connection failed, the request timed
 * out, a proxy sent a page instead, or the server crashed.
 */
export function isLost(error: unknown): boolean {
  const { reason, status = 0 } = readFailure(error)
  return status >= 500 || reason === 'network' || reason === 'timeout' || reason === 'unreadable'
}

/** True if the server refused the request without processing it, because there were too many. */
export const isThrottled = (error: unknown): boolean => readFailure(error).status === 429

/** Accepts codes such as INVALID_CODE or invalid-code, but no text that a customer may have typed. */
const isErrorCode = (code = '') => /^[a-z]+([-_/][a-z]+)*$/i.test(code)

/** Describes an error for logs, without anything that was sent or received. */
export function kindOf(error: unknown): string {
  const { reason, status, code } = readFailure(error)
  return [reason ?? (error instanceof Error ? error.name : typeof error), status, isErrorCode(code) && code]
    .filter(Boolean)
    .join(' ')
}

export const failureOf = (meta: Meta, failure: RequestFailure): LoadFailure => ({ type: FAILURE, ...failure, meta })

export const failure = (meta: Meta, reason: FailureReason, status?: number, response?: unknown): LoadFailure =>
  failureOf(meta, requestFailure(reason, status, response))

/** Marks data as failed to load, without a request. */
export const loadFailed = (
  schema: string,
  tag = '',
  error: { status?: number; response?: unknown } = {},
  params?: Params,
): LoadFailure => failure(withoutRequest(schema, tag, params), error.status ? 'refused' : 'network', error.status, error.response)
