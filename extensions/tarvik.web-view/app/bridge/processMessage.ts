import { openUrl } from '@app/device/links'
import { platform } from '@app/device/platform'
import { share } from '@app/device/share'
import { storage } from '@app/device/storage'
import { getExtension } from '@app/framework'
import { type AnyRecord, kindOf, readPath, writeJson } from '@app/resources'
import { selectExtensionSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/restart/restartApp'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { goBack } from 'brivola.navigation/app/routing/container'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { fetchFilteredBounties, fetchFilteredContests } from 'tarvik.loyalty/app/state/requests'
import { keepForPage, type PageOrigin, storageKey } from './pageStorage'
import { getTranslations } from './translations'
import { validateParameters } from './validateParameters'

/** The page that sends a request, and the data that it may get. */
interface PageContext extends PageOrigin {
  shouldReturnAccessToken: boolean
  shouldReturnUser: boolean
  accessToken?: string | null
  /** Whether the page's screen is focused. */
  isInFront: boolean
  mayOpenApps?: boolean
}

export interface Reply {
  action: string
  success: boolean
  errorMessage?: string
  data?: unknown
  token?: string
}

type Answer = Omit<Reply, 'action' | 'success'>
type Handler = (params: AnyRecord, context: PageContext) => Answer | Promise<Answer>

/** Answers the page at once, while the action continues. */
const dontWaitFor = (_started: unknown): Answer => ({})
const failed = (errorMessage: string): Answer => ({ errorMessage })
/** Failed requests have no message. */
const messageOf = (error: unknown) => (error as Error)?.message ?? kindOf(error)

/** Ids of the fetched rewards that are contests. Contests open on a different screen. */
const contests = new Set<string>()

interface Resource {
  id: string | number
  attributes: { id?: unknown; name?: string; description?: string; image?: unknown; contest?: unknown }
}

function rewardOf({ id, attributes }: Resource) {
  if (attributes.contest) contests.add(String(id))
  const { name: title, description, image } = attributes
  return { id: attributes.id ?? id, title, description, image }
}

async function fetchRewards({ queryParams }: AnyRecord): Promise<Answer> {
  const { dispatch } = getStore()
  try {
    const rewards = await dispatch(fetchFilteredBounties(queryParams))
    const sweepstakes = await dispatch(fetchFilteredContests(queryParams))
    const data = [rewards, sweepstakes].flatMap(({ payload }): Resource[] => payload?.data ?? []).map(rewardOf)
    return data.length ? { data } : failed(`No rewards found for the queryParams: '${JSON.stringify(queryParams)}'`)
  } catch (error) {
    console.log('Error fetching rewards: ', kindOf(error))
    return failed(messageOf(error))
  }
}

const openDetails = (screen: string, bountyId: unknown): Answer => {
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { bountyId }, `tarvik.loyalty.${screen}`)
  return {}
}

function getExtensionSettings({ extensionName, propertyPath }: AnyRecord): Answer {
  const settings = selectExtensionSettings(getStore().getState(), String(extensionName))
  const value = propertyPath ? readPath(settings, String(propertyPath)) : settings
  if (!value) return failed(`No settings found for '${extensionName}${propertyPath ? `.${propertyPath}` : ''}'`)
  const isRecord = typeof value === 'object' && !Array.isArray(value)
  return { data: isRecord ? { ...value, isIOS: platform.os === 'ios' } : value }
}

async function openExternalBrowser({ url }: AnyRecord, { mayOpenApps }: PageContext): Promise<Answer> {
  const isOpen = typeof url === 'string' && (await openUrl(url, mayOpenApps).catch(() => false))
  return isOpen ? {} : failed(`Could not open url in external browser: ${url}`)
}

async function setAsyncStorage({ key, value }: AnyRecord, page: PageContext): Promise<Answer> {
  try {
    await keepForPage(storageKey(key, page), JSON.stringify(value), page)
    return {}
  } catch (error) {
    console.log('A page could not store a value:', kindOf(error))
    return failed(`Could not add '${key}' to AsyncStorage, error: ${messageOf(error)}`)
  }
}

async function getAsyncStorage({ key }: AnyRecord, page: PageContext): Promise<Answer> {
  try {
    return { data: JSON.parse((await storage.getItem(storageKey(key, page))) ?? 'null') }
  } catch (error) {
    console.log('A page could not read a value:', kindOf(error))
    return failed(`Error getting data for key: '${key}', error: ${messageOf(error)}`)
  }
}

function getAccessToken(_: unknown, { accessToken, shouldReturnAccessToken }: PageContext): Answer {
  // Existing pages compare these texts, so the spelling must stay.
  if (!accessToken) return failed('Failed to retrive access token')
  return shouldReturnAccessToken ? { token: accessToken } : failed('Not allowed to receive access token.')
}

function getUserDetails(_: unknown, { shouldReturnUser }: PageContext): Answer {
  if (!shouldReturnUser) return failed('Not allowed to receive user details.')
  const user = getUser(getStore().getState())
  return user ? { data: user } : failed('User is not available')
}

const openShareModal = (params: AnyRecord): Promise<Answer> =>
  share(params ?? {}).then(
    () => ({}),
    error => failed(messageOf(error)),
  )

interface Action {
  needs?: string[]
  /** For actions that open or close a screen. They fail while another screen has the focus. */
  needsFocus?: boolean
  answer: Handler
}

/** All actions that a page can request, with their required parameters. */
const actions: Record<string, Action> = {
  goBack: { needsFocus: true, answer: () => dontWaitFor(goBack()) },
  restartApp: { needsFocus: true, answer: () => dontWaitFor(restartApp()) },
  openExternalBrowser: { needsFocus: true, needs: ['url'], answer: openExternalBrowser },
  getAccessToken: { answer: getAccessToken },
  getExtensionSettings: { needs: ['extensionName'], answer: getExtensionSettings },
  getUser: { answer: getUserDetails },
  getAsyncStorage: { needs: ['key'], answer: getAsyncStorage },
  setAsyncStorage: { needs: ['key', 'value'], answer: setAsyncStorage },
  navigateToReward: {
    needsFocus: true,
    needs: ['rewardId'],
    answer: ({ rewardId }) =>
      openDetails(contests.has(String(rewardId)) ? 'ContestDetailScreen' : 'BountyDetailsScreen', rewardId),
  },
  navigateToSweepstake: {
    needsFocus: true,
    needs: ['sweepstakeId'],
    answer: ({ sweepstakeId }) => openDetails('ContestDetailScreen', sweepstakeId),
  },
  fetchRewards: { needs: ['queryParams'], answer: fetchRewards },
  getTranslations: { needs: ['path'], answer: ({ path }) => getTranslations(String(path)) },
  openShareModal: { needsFocus: true, answer: openShareModal },
}

interface Gamification {
  processGamificationAction?(action: string, params: unknown): Promise<Reply | undefined>
}

const withNulls = ({ data, ...answer }: Answer): Answer =>
  data === undefined ? answer : { ...answer, data: JSON.parse(writeJson(data)) }

/** Handles a page's request and returns the response. If the build has an extension for games, that gets the request first. */
export async function processMessage(context: PageContext, action: string, params: unknown): Promise<Reply> {
  const played = await getExtension<Gamification>('tarvik.gamification')?.processGamificationAction?.(action, params)
  if (played) return played
  if (!Object.hasOwn(actions, action)) {
    return { action, success: false, errorMessage: `${action} is not a recognized action` }
  }
  const { needs = [], needsFocus, answer } = actions[action]!
  if (needsFocus && !context.isInFront) return { action, success: false, errorMessage: 'The page is not in front.' }
  const given: AnyRecord = Object(params)
  const result = (needs.length && validateParameters(needs, given)) || (await answer(given, context))
  return { action, success: result.errorMessage === undefined, ...withNulls(result) }
}
