import { kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'

type MessageEvent = 'push_clicked' | 'message_displayed' | 'show_message_clicked'

/** Tells the server that the customer has seen or opened a message. Runs in the background and never fails. */
export async function logMessageEvent(payload: object, type: MessageEvent): Promise<void> {
  const state = getStore().getState()
  const { enable_message_logs: isWanted = true } = getVrelSettings(state, 'firebase') ?? {}
  if (!isWanted || !getAccessToken(state) || !type) return
  await apiRequest('/messaging/message-event/', { method: 'POST', body: { ...payload, type } }).catch(error =>
    console.log('The event of a message was not logged:', kindOf(error)),
  )
}
