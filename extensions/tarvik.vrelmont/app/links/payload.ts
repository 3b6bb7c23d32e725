import type { DeepLinkPayload, LocationIdentifier } from './types'

/** Push messages can carry texts only: records and lists come as JSON. What can't be read stays as it is. */
function decode(payload: DeepLinkPayload, field: string, isDecoded: (value: unknown) => boolean, fallback: unknown): unknown {
  const value = payload[field] ?? fallback
  if (isDecoded(value)) return value
  try {
    return JSON.parse(String(value))
  } catch (error) {
    console.warn(`Error while trying to parse ${field} from deepLinkPayload: `, error)
    return value
  }
}

const isRecordOrList = (value: unknown) => typeof value === 'object' && value !== null

export const recordOf = (payload: DeepLinkPayload, field: 'props' | 'child_props') => decode(payload, field, isRecordOrList, {})
export const listOf = (payload: DeepLinkPayload, field: 'shortcut_ids' | 'child_shortcut_ids' | 'refresh_resources') =>
  decode(payload, field, Array.isArray, [])

const textOf = (value: unknown) => (value === undefined || value === null ? '' : String(value))

export const locationIdentifierOf = ({ server_message_id, receipt_id, activity_id }: DeepLinkPayload): LocationIdentifier => ({
  server_message_id: textOf(server_message_id),
  receipt_id: textOf(receipt_id),
  activity_id: textOf(activity_id),
})
