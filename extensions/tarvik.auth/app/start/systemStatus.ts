import { kindOf, path, requestJson } from '@app/resources'
import { getBuildConfig, getClientId } from '@app/settings'
import { ToastQueue } from 'brivola.application/app/ToastQueue'
import { getAppLocaleSync } from 'brivola.i18n/app/locale/resolveLocale'

interface Notice {
  title?: string
  message?: string
  confirmButtonText?: string
}
type SystemStatus = { enabled?: boolean } & Record<string, Notice | boolean | undefined>

let isShown = false

export async function fetchSystemStatus(): Promise<SystemStatus | undefined> {
  try {
    const address = getBuildConfig().outside.status + path`/${getClientId()}/status-check.json`
    // The time makes each address unique. Otherwise, phones and browsers might use an old copy of the file for days.
    const { body } = await requestJson(`${address}?time=${Date.now()}`, {
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    })
    return body as SystemStatus
  } catch (error) {
    console.error(`Could not get system status\n${kindOf(error)}`)
    return undefined
  }
}

/** Shows a notice if the service as a whole has a problem. Never rejects. */
export async function checkSystemStatus(): Promise<void> {
  const status = await fetchSystemStatus()
  const locale = getAppLocaleSync() ?? ''
  const notice = status?.enabled === true && Object.hasOwn(status, locale) ? (status[locale] as Notice) : undefined
  if (!notice?.message || isShown) return
  isShown = true
  ToastQueue.showError({
    title: notice.title,
    message: notice.message,
    confirmButtonText: notice.confirmButtonText,
    position: 'bottom',
    bottomOffset: 30,
    autoHide: false,
    iconName: 'close',
    onConfirm: () => ToastQueue.hide(),
    onHide() {
      isShown = false
    },
    customToastStyle: { button: { height: 'auto' }, textContainer: { height: 'auto' } },
  })
}
