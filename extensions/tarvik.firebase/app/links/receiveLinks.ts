import { ageOf } from '@app/device/clock'
import { platform } from '@app/device/platform'
import { dynamicLinks, receivedLinks } from '@app/device/received-links'
import { storage } from '@app/device/storage'
import { kindOf } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { setDynamicLinkReceived } from '../state'
import { parseDynamicLinkPayload } from './parseDynamicLinkPayload'

/** If a link has started the app, some systems report that link again within this time. */
const REPEAT_MS = 5000
/** After a logout, the app restarts, and the system reports the last link again. The app ignores it for this long. */
const AFTER_LOGOUT_MS = 30_000
/**
 * A link that waits for the login, until it has opened. The app may restart first, for example to change the language, and the
 * system doesn't report the link again.
 */
const WAITING_LINK_KEY = 'copied_link'

function getOwnDomains(): string[] {
  const { clientSlug, isStagingBuild, linkDomains } = getBuildConfig()
  return [linkDomains.production, ...(isStagingBuild ? linkDomains.staging : [])].map(domain => `${clientSlug}.${domain}`)
}

export function isOwnLink(link: string): boolean {
  try {
    return getOwnDomains().includes(new URL(link).hostname)
  } catch {
    return false
  }
}

async function hasJustLoggedOut(): Promise<boolean> {
  const time = await storage.getItem('LAST_RESTART_TIME').catch(() => null)
  return ageOf(Number.parseInt(time ?? '', 10)) <= AFTER_LOGOUT_MS
}

/**
 * Passes on the link, and stores it until it has opened. Browsers keep it in the page's address instead, because a stored link would
 * open in every tab. A login link isn't stored, because everybody who could read it there could sign in.
 */
function receive(link?: string | null) {
  if (!link) return
  if (!platform.browser && !parseDynamicLinkPayload(link)?.token) void AsyncStorageUtils.setItem(WAITING_LINK_KEY, link)
  getStore().dispatch(setDynamicLinkReceived(link))
}

const receiveWaitingLink = async () => receive(await AsyncStorageUtils.getItem<string>(WAITING_LINK_KEY))

/** Listens for links to the client's domain, and for links that still work if the customer has to install the app first. */
export function receiveLinks(): () => void {
  const startedAt = performance.now()
  let startLink: string | null = null

  async function receiveStartLinks() {
    startLink = await receivedLinks.initial(getOwnDomains()[0]!)
    if (startLink && isOwnLink(startLink)) receive(startLink)
    else await receiveWaitingLink()
    const other = (await dynamicLinks.initial())?.url
    if (other && !isOwnLink(other) && !(await hasJustLoggedOut())) receive(other)
  }
  receiveStartLinks().catch(error => console.warn('Could not handle deep link url on initialization', kindOf(error)))

  const stopOwn = receivedLinks.on(link => {
    const isRepeated = link === startLink && performance.now() - startedAt < REPEAT_MS
    if (!isRepeated && isOwnLink(link)) receive(link)
  })
  const stopOthers = dynamicLinks.on(({ url }) => {
    if (!isOwnLink(url)) receive(url)
  })
  return () => {
    stopOwn()
    stopOthers()
  }
}

/**
 * Returns the client's link in a copied text, such as a friend's invitation, without a full stop after it. On iPhones, where
 * customers are asked to paste an invitation code, the code alone is enough.
 */
function findLink(text: string): string | undefined {
  const code = platform.os === 'ios' && /^\s*([A-Z1-9]{6})\s*$/.exec(text)?.[1]
  return code ? `https://${getOwnDomains()[0]}/?invite_code=${code}` : text.match(/https:\/\/\S*[^\s.,;:!?)]/g)?.find(isOwnLink)
}

/** After the installation, looks in the clipboard for the link that led the customer to the app store. */
export function receiveDeferredLink(): void {
  if (platform.browser) return
  if (!getVrelSettings(getStore().getState(), 'firebase')?.enable_deferred_deep_link_handling) return
  void import('./deferredLink').then(({ getDeferredLink }) => getDeferredLink(text => receive(findLink(text))))
}

/** Call this after opening the received link, so that it isn't opened again after a restart. */
export function forgetLinks(): void {
  receivedLinks.forget()
  void AsyncStorageUtils.removeItem(WAITING_LINK_KEY)
}

/** Call this after opening a login link. The link that has led the customer to the login then opens after it. */
export function forgetLoginLink(): void {
  receivedLinks.forget()
  void receiveWaitingLink()
}
