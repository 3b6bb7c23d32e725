import { getApp, hasExtension } from '@app/framework'
import type { AnyProps } from '@app/kit'
import { DASHBOARD_BASE_URL, getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { isUserManager } from 'brivola.application/app/customer/selectors'
import { I18n } from 'brivola.i18n/app/I18n'
import { goBack } from 'brivola.navigation/app/routing/container'
import type { ParamsOf, ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { isWebView, markAsFromSettings, mayOpen, plainParams, plainPayload, plainWebViewParams } from './fromOutside'
import { type DeepLinkAction, type DeepLinkPayload, listOf, locationIdentifierOf, recordOf } from './payload'
import { addTokenPlaceholderOnWhiteListMatch, DASHBOARD_TOKEN } from './placeholders'
import { getBountyDetailScreen, getContestDetailScreen } from './registry'
import { webPage } from './webPage'

interface BuildInput {
  payload: DeepLinkPayload
  /**
   * True if the payload comes from the client's settings, as for banners and buttons. False for links, messages, web pages and
   * scanned codes.
   */
  fromSettings: boolean
}

type Build = (input: BuildInput) => DeepLinkAction

/** Returns the parameters to pass to a screen. Keeps only harmless ones, unless the payload comes from the client's settings. */
function paramsFor(screen: string | undefined, params: unknown, fromSettings: boolean): AnyProps {
  if (fromSettings) return markAsFromSettings({ ...(params as object) })
  return isWebView(screen) ? pageParams(plainWebViewParams(params).url, false, plainWebViewParams(params)) : plainParams(params)
}

/**
 * Returns the parameters for opening a web page. If the client allows the page to get the customer's token, adds a placeholder
 * for the token to the address.
 */
function pageParams(url: unknown, fromSettings: boolean, more: object = {}): AnyProps {
  const { link_token_enabled, link_token_whitelist, link_token_name } = getVrelSettings(getStore().getState(), 'loyalty') ?? {}
  const params = { ...more, url: String(url ?? '') }
  const marked = fromSettings ? markAsFromSettings(params) : params
  const { address } = webPage(marked)
  return {
    ...marked,
    url: link_token_enabled
      ? addTokenPlaceholderOnWhiteListMatch(address, link_token_whitelist, link_token_name || 'token')
      : address,
  }
}

/** Returns the action that opens a details screen. The screen checks the types of its parameters itself. */
const details = <const Id extends string>(
  screen: ScreenId<Id>,
  props: { [Name in keyof ParamsOf<Id>]?: unknown },
): DeepLinkAction => ({ screen, props })

const openAppScreen: Build = ({ payload, fromSettings }) => {
  const { child_name, screen } = payload
  if (child_name) {
    const childProps = paramsFor(child_name, recordOf(payload, 'child_props'), fromSettings)
    return { childName: child_name, ...(Object.keys(childProps).length && { childProps }) }
  }
  return screen ? { screen, props: paramsFor(screen, recordOf(payload, 'props'), fromSettings) } : {}
}

/**
 * Returns the action that opens a screen as a modal. A web page from a link opens as a normal screen, because `openPage` has to
 * check its address.
 */
const openModalScreen: Build = ({ payload, fromSettings }) => ({
  screen: payload.screen,
  props: paramsFor(payload.screen, recordOf(payload, 'props'), fromSettings),
  ...((fromSettings || !isWebView(payload.screen)) && { openInModal: true }),
})

/**
 * Returns the action that opens a page of the staff's dashboard. The web view adds the manager's token later, so that the token
 * never appears in the navigation state.
 */
const openDashboard: Build = ({ payload: { path } }) => {
  if (!isUserManager(getStore().getState())) return {}
  const redirect = typeof path === 'string' && /^\/(?!\/)/.test(path) ? path : '/'
  const encode = (value: string) => encodeURIComponent(value).replace(/%2F/g, '/')
  const login = `token=${DASHBOARD_TOKEN}&clientid=${encode(getClientId())}&redirect=${encode(redirect)}`
  const page = {
    url: `${DASHBOARD_BASE_URL}/#/login-token?${login}`,
    showNavigationToolbar: true,
    mainWebsiteUrl: `${DASHBOARD_BASE_URL}/#/`,
  }
  return details('tarvik.web-view.WebViewScreen', markAsFromSettings(page))
}

const openMessage: Build = ({ payload }) => {
  const { server_message_id: serverMessageId } = locationIdentifierOf(payload)
  return serverMessageId
    ? details('tarvik.messaging-center.MessageDetailScreen', { serverMessageId })
    : { screen: 'tarvik.messaging-center.MessageList' }
}

const scanCoupon: Build = ({ payload, fromSettings }) =>
  details('tarvik.invoice.RksvScanScreen', {
    action: 'coupon',
    couponEnabled: true,
    instructions: I18n.t('tarvik.loyalty.couponScanInstruction'),
    onDone: goBack,
    ...paramsFor(undefined, recordOf(payload, 'props'), fromSettings),
  })

const openCongratulation: Build = ({ payload }) => ({
  handler: 'GLOBAL_MODAL',
  payload: {
    componentName: 'CongratsModal',
    componentProps: {
      title: payload.title ?? '',
      message: payload.body ?? '',
      locationIdentifier: locationIdentifierOf(payload),
      shop: { value: payload.location_id },
    },
  },
})

const openRating: Build = ({ payload }) =>
  hasExtension('tarvik.appstore-ratings')
    ? {
        handler: 'GLOBAL_MODAL',
        payload: {
          componentName: 'RatingPicker',
          componentProps: { locationIdentifier: locationIdentifierOf(payload) },
          position: 'bottom',
        },
      }
    : {}

/** Functions that create the action, by the payload's `open_type`. */
const actions: Record<string, Build> = {
  modal_screen: openModalScreen,
  appstore_rating: openRating,
  congrats_modal: openCongratulation,
  app_screen: openAppScreen,
  reward_details: ({ payload }) => details(getBountyDetailScreen(), { bountyId: payload.reward_id }),
  sweepstake_details: ({ payload }) => details(getContestDetailScreen(), { bountyId: payload.reward_id, isContest: true }),
  user_rating: ({ payload }) =>
    details('tarvik.ratings.RatingInlineScreen', {
      shop: { value: payload.shop_id },
      locationIdentifier: locationIdentifierOf(payload),
    }),
  poll_details: ({ payload }) => details('tarvik.poll.PollDetailScreen', { pollId: payload.poll_id }),
  web_view: ({ payload, fromSettings }) =>
    details('brivola.web-view.WebViewWithShareScreen', pageParams(payload.url, fromSettings)),
  dashboard: openDashboard,
  message_details: openMessage,
  location_details: ({ payload }) => details('tarvik.locations.MediumPlaceDetails', { placeId: payload.place_id }),
  challenge_details: ({ payload }) => details('tarvik.challenges.ChallengeDetailsScreen', { challengeId: payload.challenge_id }),
  event_details: ({ payload }) =>
    details(payload.screen || 'tarvik.events.SolidNavbarMediumEventDetailsScreen', { eventId: payload.event_id }),
  refresh_resources: ({ payload }) => ({
    type: 'SIDE_EFFECT',
    payload: { sideEffect: 'refresh_resources', refreshResources: listOf(payload, 'refresh_resources') },
  }),
  browser: ({ payload, fromSettings }) => ({
    type: 'SIDE_EFFECT',
    payload: { sideEffect: 'open_browser', url: payload.url, fromSettings },
  }),
  coupon_scan: scanCoupon,
  coupon_redeem: ({ payload }) => ({
    handler: 'GLOBAL_MODAL',
    payload: { componentName: 'CouponRedeemModal', componentProps: { code: payload.coupon_code ?? '' } },
  }),
}

function withInvitation(action: DeepLinkAction, code: unknown): DeepLinkAction {
  if (typeof code !== 'string' || !code.trim()) return action
  return { type: 'SIDE_EFFECT', payload: { sideEffect: 'friend_invite', inviteCode: code, deepLinkAction: action } }
}

/** Returns whether this build lacks the action's screen, for example because the customer hasn't updated the app. */
function lacksScreen({ screen, openInModal }: DeepLinkAction): boolean {
  const screens = getApp()?.getScreens()
  const isModal = openInModal && ModalScreens.isRegistered(screen)
  return Boolean(screens && screen && !isModal && !isWebView(screen) && !Object.hasOwn(screens, screen))
}

const nonEmptyList = (value: unknown): string[] | undefined => (Array.isArray(value) && value.length ? value : undefined)

/**
 * Returns the action that a payload describes, without running it: callers may ask the customer first, or use a default of their
 * own.
 */
export function getDeepLinkAction(given?: DeepLinkPayload | null, fromSettings = false): DeepLinkAction {
  const payload = fromSettings ? (given ?? {}) : plainPayload(given ?? {})
  const type = payload.open_type ?? ''
  const isAllowed = fromSettings || (mayOpen(payload.screen) && mayOpen(payload.child_name))
  const built = isAllowed && Object.hasOwn(actions, type) ? actions[type]!({ payload, fromSettings }) : {}
  // Callers then open something else, such as the list of messages.
  const action = !fromSettings && lacksScreen(built) ? {} : built
  if (type === 'dashboard' && !action.screen) return {}
  const shortcutIds = nonEmptyList(listOf(payload, 'shortcut_ids'))
  const childShortcutIds = nonEmptyList(listOf(payload, 'child_shortcut_ids'))
  const target = { ...action, ...(shortcutIds && { shortcutIds }), ...(childShortcutIds && { childShortcutIds }) }
  return withInvitation(target, payload.invite_code)
}
