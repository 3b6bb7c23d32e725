import type { FailureReason, LoadFailure, Meta, Params, RequestFailure } from '../types'
import { FAILURE, withoutRequest } from './actions'

export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isNumber = (value: unknown): value is number => typeof value === 'number'
const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

/** Servers put the code and the data in either of two places: both are filled up. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: [response.code, Object(data).code].find(isText), data }
}

/** The one form in which every failed request tells what happened. It holds nothing that was sent. */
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

/** Whether something caught came from a request, and not from a mistake in the code. */
export const isRequestFailure = (error: unknown): error is RequestFailure =>
  isRecord(error) && error.error === true && isRecord(error.payload) && 'reason' in error.payload

/** What is known of something caught, or of a refusal that came as an answer. */
interface Failure<Answer> {
  /** Only a failed request has one. */
  reason?: FailureReason
  status?: number
  /** The word for what is wrong: the server's, or that of a device's service. */
  code?: string
  /** A sentence of the server for the customer, never that of a mistake in the code. */
  message?: string
  /** The body with which the server refused. Nothing in it is certain. */
  answer?: Partial<Answer>
  /** The server's remarks: a part of the body, or all of it. */
  data?: unknown
}

/** The one way to look into something caught. */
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
 * Whether the server may have done what it was asked for, though nobody heard so: no answer came, a page in place of one, or
 * the server stumbled on the way.
 */
export function isLost(error: unknown): boolean {
  const { reason, status = 0 } = readFailure(error)
  return status >= 500 || reason === 'network' || reason === 'timeout' || reason === 'unreadable'
}

/** The server has not looked at it, as it was asked too often in a short time. */
export const isThrottled = (error: unknown): boolean => readFailure(error).status === 429

/** A word like INVALID_CODE or invalid-code, and not what was typed. */
const isKind = (code = '') => /^[a-z]+([-_/][a-z]+)*$/i.test(code)

/** What a log may say about anything caught: its kind, never what was sent or answered. */
export function kindOf(error: unknown): string {
  const { reason, status, code } = readFailure(error)
  return [reason ?? (error instanceof Error ? error.name : typeof error), status, isKind(code) && code].filter(Boolean).join(' ')
}

export const failureOf = (meta: Meta, failure: RequestFailure): LoadFailure => ({ type: FAILURE, ...failure, meta })

export const failure = (meta: Meta, reason: FailureReason, status?: number, response?: unknown): LoadFailure =>
  failureOf(meta, requestFailure(reason, status, response))

/** As a failed find, without a request. */
export const loadFailed = (
  schema: string,
  tag = '',
  error: { status?: number; response?: unknown } = {},
  params?: Params,
): LoadFailure => failure(withoutRequest(schema, tag, params), error.status ? 'refused' : 'network', error.status, error.response)
