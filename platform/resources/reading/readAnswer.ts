import type { Answer } from '../types'
import { attachStatus, statusOf } from './status'

const values = new WeakMap<object, object>()
const nothing = {}

/** Returns the record or list in a stored response, without its load status. To get the status, pass the result to `statusOf`. */
export function readAnswer<R = any>(answer: Answer | undefined): R {
  if (!answer) return nothing as R
  if (!values.has(answer)) {
    const { $load, ...members } = answer
    const isList = Array.isArray(members.attributes) && Object.keys(members).length === 1
    values.set(answer, attachStatus(isList ? members.attributes.slice() : members, statusOf(answer), answer))
  }
  return values.get(answer) as R
}
