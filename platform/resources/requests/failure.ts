import type { FailureReason, LoadFailure, Meta, Params, RequestFailure } from '../types'
import { FAILURE, withoutRequest } from './actions'

export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Readers look for the code and the data in either of two places: both are filled up. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: response.code ?? (isRecord(data) ? data.code : undefined), data }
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

/** What a log may say about anything caught: its kind, never what was sent or answered. */
export function kindOf(error: unknown): string {
  if (isRequestFailure(error)) return [error.payload.reason, error.status].filter(Boolean).join(' ')
  return error instanceof Error ? error.name : typeof error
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
