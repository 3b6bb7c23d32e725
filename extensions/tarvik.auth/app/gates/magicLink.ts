import { getExtension } from '@app/framework'
import type { State } from '@app/resources'
import { hasOwnAccount } from 'brivola.application/app/customer/selectors'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { showModalScreen } from './openGate'

export interface MagicLink {
  token: string
  email?: string
  phone?: string
  tosAccepted?: boolean
}
const MODAL_SCREEN = ext('MagicLinkModal')

interface PushExtension {
  getReceivedDynamicLink(state: State): string
  parseDynamicLinkPayload(link: string): Record<string, unknown> | undefined
  resetDynamicLink(): { type: string }
}

/** Returns the extension that receives links, or undefined if this build has none. */
function getPushExtension(): PushExtension | undefined {
  const push = getExtension<Partial<PushExtension>>('tarvik.firebase')
  return push?.parseDynamicLinkPayload ? (push as PushExtension) : undefined
}
const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

/** Returns the login link that the customer has opened. Anybody could have written the link, so each field is checked. */
export function getMagicLinkPayload(state: State): MagicLink | undefined {
  const push = getPushExtension()
  const canFollow = push && ModalScreens.isRegistered(MODAL_SCREEN)
  if (!canFollow || hasOwnAccount(state)) return undefined
  const payload = push.parseDynamicLinkPayload(push.getReceivedDynamicLink(state))
  const token = text(payload?.token)
  if (!token) return undefined
  return { token, email: text(payload?.email), phone: text(payload?.phone), tosAccepted: Boolean(payload?.tosAccepted) }
}

/**
 * Opens the screen that signs the customer in with the link. Replaces the current modal screen if `canReplace` allows that. Clears
 * the stored link, so that it's used only once.
 */
export async function followMagicLink(link: MagicLink, canReplace: (screen: string) => boolean): Promise<void> {
  await getStore().dispatch(getPushExtension()!.resetDynamicLink())
  showModalScreen(MODAL_SCREEN, { link: asSecret(link) }, canReplace)
}
