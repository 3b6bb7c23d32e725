import { hasType } from '@app/resources'
import { nameOfType } from 'brivola.redux/app/preventStateRehydration'
import { ext } from './names'

export const SCREEN_VIEW = ext('SCREEN_VIEW')
export const EVENT = ext('EVENT')

interface Payload {
  shortcutId?: string
  [name: string]: unknown
}
interface ScreenView {
  type: string
  title: string
  payload: Payload
}
export interface AnalyticsEvent {
  type: string
  resource: string
  action: string
  payload: Payload
}

function checked<Action extends { payload: unknown }>(action: Action): Action {
  const kind = nameOfType(action.payload)
  if (kind === 'object') return action
  throw new Error(`Analytics action payload must be object, ${kind} provided. Action: ${JSON.stringify(action)}`)
}

// Each action gets a new payload object, because middleware adds fields to it.
export const triggerScreenView = (title: string, payload: Payload = {}): ScreenView =>
  checked({ type: SCREEN_VIEW, title, payload })

export const triggerEvent = (resource: string, action: string, payload: Payload = {}): AnalyticsEvent =>
  checked({ type: EVENT, resource, action, payload })

export const isScreenViewAction = (action: unknown) => hasType<typeof triggerScreenView>(action, SCREEN_VIEW)
export const isEventAction = (action: unknown) => hasType<typeof triggerEvent>(action, EVENT)
export const isAnalyticsAction = (action: unknown): action is ScreenView | AnalyticsEvent =>
  isScreenViewAction(action) || isEventAction(action)
