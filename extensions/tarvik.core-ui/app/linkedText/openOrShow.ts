import { showAlert } from '@app/device/alert'
import { contactOf, openUrl } from '@app/device/links'

/** Opens a link outside the app. If the device has no app for emails or calls, shows the email address or number instead. */
export async function openOrShow(url: string, fromSettings?: boolean): Promise<void> {
  if (await openUrl(url, fromSettings)) return
  const contact = contactOf(url)
  if (contact) showAlert(contact)
}
