import type { AnyProps } from '@app/kit'

/** Describes an action. Push messages, links, banners and configured buttons contain such a payload. */
export interface DeepLinkPayload {
  open_type?: string
  screen?: string
  /** A record, or a record as a JSON string. */
  props?: unknown
  child_name?: string
  child_props?: unknown
  shortcut_ids?: unknown
  child_shortcut_ids?: unknown
  refresh_resources?: unknown
  url?: string
  path?: string
  invite_code?: string
  [field: string]: unknown
}

/** Identifies the event, such as a purchase, that a congratulation or a rating is about. Despite the name, it isn't a place. */
export interface LocationIdentifier {
  server_message_id: string
  receipt_id: string
  activity_id: string
}

export interface GlobalModalPayload {
  componentName: string
  componentProps?: AnyProps
  position?: 'bottom' | 'middle'
}

export type SideEffect =
  | { sideEffect: 'refresh_resources'; refreshResources: unknown }
  | { sideEffect: 'open_browser'; url?: string; fromSettings: boolean }
  | { sideEffect: 'friend_invite'; inviteCode: string; deepLinkAction: DeepLinkAction }

/** The action that results from a payload: a screen, a global modal or a side effect. Empty if there is nothing to do. */
export interface DeepLinkAction {
  screen?: string
  props?: AnyProps
  openInModal?: true
  childName?: string
  childProps?: AnyProps
  handler?: 'GLOBAL_MODAL'
  type?: 'SIDE_EFFECT'
  payload?: GlobalModalPayload | SideEffect
  shortcutIds?: string[]
  childShortcutIds?: string[]
}

/**
 * Decodes a field that may be JSON, since push messages can carry only texts. A value that can't be decoded is returned
 * unchanged.
 */
function decode(payload: DeepLinkPayload, field: string, isDecoded: (value: unknown) => boolean, fallback: unknown): unknown {
  const value = payload[field] ?? fallback
  if (isDecoded(value)) return value
  try {
    return JSON.parse(String(value))
  } catch {
    // Logs no error, because its message would quote the payload.
    console.warn(`Error while trying to parse ${field} from deepLinkPayload.`)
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
