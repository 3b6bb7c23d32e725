import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** Throw this in a route to send it as the response. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly body: object,
  ) {
    super(`refused with ${status}`)
  }
}

/** Usage: `throw refuse(400, 'EXPIRED')`. If `more` contains a `message`, the app shows it to customers unchanged. */
export const refuse = (status: ContentfulStatusCode, code: string, more: object = {}) =>
  new Refusal(status, { code, ...more, data: { code, ...more } })

/** For requests that respond with status 200 even if they fail. */
export const refuseWith200 = (code: string, more: object = {}) => new Refusal(200, { success: false, code, ...more })

/** Usage: `throw refuseFields({ email: ['…'] })`. */
export const refuseFields = (errors: object) => new Refusal(400, { data: errors })
