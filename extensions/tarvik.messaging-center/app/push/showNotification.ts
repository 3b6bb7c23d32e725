import { showAlert } from '@app/device/alert'
import { priorities, setPriority } from '@app/framework'
import { hasType, type State } from '@app/resources'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import type { Middleware } from 'redux'
import { isAuthFormOpen } from 'tarvik.auth/app/gates/openGate'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import type { DeepLinkPayload, SideEffect } from 'tarvik.vrelmont/app/links/payload'
import { REFRESHABLE_RESOURCES, refreshResource } from 'tarvik.vrelmont/app/links/registry'
import { resolveDeepLinkNavigation, runSideEffects } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { getNetInfoStatus } from 'tarvik.vrelmont/app/state/selectors'
import { takeUpNewMessages } from '../inbox/inbox'
import { INBOX_SCREEN, openInbox } from '../inbox/openInbox'
import { SHOW_PUSH_NOTIFICATION, type showPushNotification } from '../state'
import { t } from '../texts'
import { logMessageEvent } from './messageEvents'

const hasText = ({ title, body }: DeepLinkPayload) => title != null || body != null

/** Shows a push message in a dialog. If the message opens something, the dialog has a button for it. */
function tell(payload: DeepLinkPayload, follow?: () => void) {
  const show = () => {
    void logMessageEvent(payload, 'show_message_clicked')
    follow?.()
  }
  showAlert(String(payload.title || t('defaultAlertTitle')), String(payload.body || t('defaultAlertMessage')), [
    ...(follow ? [{ text: t('alertConfirmButtonText'), onPress: show }] : []),
    { text: t('alertDismissButtonText'), style: 'cancel' as const },
  ])
}

function showMessage(payload: DeepLinkPayload, state: State) {
  takeUpNewMessages(getAccessToken(state))
  const action = getDeepLinkAction(payload)
  const isCongratulation = payload.open_type === 'congrats_modal'
  if (isCongratulation) refreshResource(REFRESHABLE_RESOURCES.POINTS)
  if (action.type === 'SIDE_EFFECT') return runSideEffects(action.payload as SideEffect)
  if (!Object.keys(action).length) {
    const hasInbox = hasScreen(state, INBOX_SCREEN)
    if (hasInbox || hasText(payload)) tell(payload, hasInbox ? openInbox : undefined)
    return
  }
  if (isCongratulation) {
    void logMessageEvent(payload, 'show_message_clicked')
    return resolveDeepLinkNavigation(action)
  }
  if (hasText(payload)) tell(payload, () => resolveDeepLinkNavigation(action))
}

/** Shows push messages that arrive while the app is open. If one arrives during a login, it is shown afterwards. */
export const showNotification: Middleware = setPriority(
  (({ getState }) => {
    let waiting: DeepLinkPayload | undefined
    return next => action => {
      const isOnline = Boolean(getNetInfoStatus(getState())?.isInternetAvailable)
      if (hasType<typeof showPushNotification>(action, SHOW_PUSH_NOTIFICATION) && isOnline) waiting = action.payload.notification
      if (waiting && !isAuthFormOpen()) {
        const payload = waiting
        waiting = undefined
        showMessage(payload, getState())
      }
      return next(action)
    }
  }) as Middleware,
  priorities.FIRST,
)
