import type { ContentfulStatusCode } from 'hono/utils/http-status'

/** Thrown anywhere in a route, it becomes the answer. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly body: object,
  ) {
    super(`refused with ${status}`)
  }
}

/** `throw refuse(400, 'EXPIRED')`. Give a `message` only when the customer shall read it unchanged. */
export const refuse = (status: ContentfulStatusCode, code: string, more: object = {}) =>
  new Refusal(status, { code, ...more, data: { code, ...more } })

/** The refusal of requests that always answer with status 200. */
export const refuseWith200 = (code: string, more: object = {}) => new Refusal(200, { success: false, code, ...more })

/** `throw refuseFields({ email: ['…'] })` */
export const refuseFields = (errors: object) => new Refusal(400, { data: errors })
