import type { FailureReason, LoadFailure, Meta } from '../types'
import { FAILURE, withoutRequest } from './actions'

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Readers look for the code and the data in either of two places: both are filled up. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: response.code ?? (isRecord(data) ? data.code : undefined), data }
}

export function failure(meta: Meta, reason: FailureReason, status?: number, response?: unknown): LoadFailure {
  const message = isRecord(response) && typeof response.message === 'string' ? response.message : undefined
  const hasResponse = response !== undefined && response !== null
  return {
    type: FAILURE,
    error: true,
    ...(status && { status }),
    ...(message && { message }),
    payload: { reason, ...(status && { status }), ...(hasResponse && { response: fillUp(response) }) },
    meta,
  }
}

/** As a failed find, without a request. */
export const loadFailed = (schema: string, tag = '', error: { status?: number; response?: unknown } = {}): LoadFailure =>
  failure(withoutRequest(schema, tag), error.status ? 'refused' : 'network', error.status, error.response)
