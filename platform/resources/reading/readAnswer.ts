import type { Answer } from '../types'
import { attachStatus, statusOf } from './status'

const values = new WeakMap<object, object>()
const nothing = {}

/** Returns the record or list of an answer. Its load status is attached, but isn't one of its members. */
export function readAnswer<R = any>(answer: Answer | undefined): R {
  if (!answer) return nothing as R
  if (!values.has(answer)) {
    const { $load, ...members } = answer
    const isList = Array.isArray(members.attributes) && Object.keys(members).length === 1
    values.set(answer, attachStatus(isList ? members.attributes.slice() : members, statusOf(answer), answer))
  }
  return values.get(answer) as R
}
