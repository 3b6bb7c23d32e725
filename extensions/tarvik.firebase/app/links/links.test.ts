import { clipboard } from '@app/device/clipboard'
import { dev } from '@app/device/dev'
import { dynamicLinks } from '@app/device/received-links'
import { triggerScreenView } from 'brivola.analytics/app/actions'
import { MODAL } from 'brivola.navigation/app/names'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { ModalScreens, NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { setNavigationInitialized } from 'brivola.navigation/app/state'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import * as modalScreens from 'tarvik.auth/app/gates/modalScreens'
import { sessionCheck } from 'tarvik.auth/app/session/sessionCheck'
import { logout } from 'tarvik.auth/app/state/actions'
import { startStore } from 'tarvik.auth/test/startStore'
import { getModalQueue } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import * as firebase from '../..'
import { getPendingLink } from '../state'

const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
const linkWith = (payload: object, host = 'dorva.example') =>
  `https://${host}/app?data=${encodeURIComponent(JSON.stringify(payload))}`
const linkTo = (bountyId: number, host?: string) => linkWith({ open_type: 'reward_details', reward_id: bountyId }, host)
const linkToCard = linkWith({ open_type: 'app_screen', screen: 'tarvik.loyalty.Card', props: { bountyId: 1 } })
const opened = () => open.mock.calls.splice(0).map(([, params]) => params?.bountyId)
const settle = () => jest.advanceTimersByTimeAsync(10)

const Card = Object.assign(() => null, { offlineModeCapable: true })
const screens = { BountyDetailsScreen: () => null, Card }

let store: ReturnType<typeof startStore>

async function start(link: string | null = null, settings: object = {}) {
  dev.receivedLinks.initial = link
  store = startStore({ 'tarvik.firebase': firebase as any, 'tarvik.loyalty': { screens } })
  store.setSettings(settings)
  await fetchNetInfoStatus()
  firebase.appDidMount()
  firebase.appDidFinishLaunching()
  await settle()
}
const viewScreen = () => store.dispatch(triggerScreenView('Rewards'))

beforeEach(() => {
  jest.useFakeTimers()
  dev.reset()
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  navigationRef.current = {
    getCurrentRoute: () => ({ name: 'tarvik.loyalty.LoyaltyScreen' }),
    getRootState: () => undefined,
  } as any
})
afterEach(() => firebase.appWillUnmount())

test('the link that started the app is opened once, as soon as the navigation is ready and the customer is signed in', async () => {
  await start(linkTo(1))
  viewScreen()
  store.dispatch(setNavigationInitialized())
  viewScreen()
  expect(opened()).toEqual([])
  store.signIn({})
  viewScreen()
  viewScreen()
  expect(opened()).toEqual([1])
  expect(dev.receivedLinks.initial).toBeNull()
})

test.each([
  ['a link that started the app without a connection opens once, after the restart that goes online', linkTo(1), []],
  ['a link to a screen that works offline opens without a connection, and again after the restart', linkToCard, [1]],
])('%s', async (_, startLink, openedOffline) => {
  async function launch(link: string | null) {
    await start(link)
    store.dispatch(setNavigationInitialized())
    store.signIn({})
    viewScreen()
    viewScreen()
    firebase.appWillUnmount()
    return opened()
  }
  dev.network.set({ isConnected: false, isInternetReachable: false })
  expect(await launch(startLink)).toEqual(openedOffline)
  dev.network.set({ isConnected: true, isInternetReachable: true })
  expect(await launch(dev.receivedLinks.initial)).toEqual([1])
  expect(dev.receivedLinks.initial).toBeNull()
})

test('without a connection, a link to a screen that works offline opens each time the customer taps it', async () => {
  dev.network.set({ isConnected: false, isInternetReachable: false })
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  for (let tap = 1; tap <= 2; tap++) {
    dev.receivedLinks.open(linkToCard)
    viewScreen()
    await jest.advanceTimersByTimeAsync(5000)
  }
  expect(opened()).toEqual([1, 1])
})

test('a login token stays in the URL if the app restarts before the login, and is removed when the login uses it', async () => {
  ModalScreens.registerModalScreens(['tarvik.auth.MagicLinkModal'])
  await start('https://dorva.example/app?data={"token":"secret"}')
  expect(dev.receivedLinks.initial).toContain('secret')
  store.dispatch(setNavigationInitialized())
  viewScreen()
  await settle()
  expect(open).toHaveBeenCalledWith(MODAL, expect.anything(), 'tarvik.auth.MagicLinkModal')
  expect(dev.receivedLinks.initial).toBeNull()
})

test.each([
  ['the running app', false],
  ['the app again, because the phone has closed it', true],
])('if customers sign in with a link that opens %s, the gift that brought them there opens afterwards', async (_, isClosed) => {
  ModalScreens.registerModalScreens(['tarvik.auth.MagicLinkModal'])
  const loginLink = linkWith({ token: 'secret' })
  await start(linkTo(1))
  store.dispatch(setNavigationInitialized())
  viewScreen()
  await settle()
  if (isClosed) {
    firebase.appWillUnmount()
    await start(loginLink)
    store.dispatch(setNavigationInitialized())
    viewScreen()
  } else dev.receivedLinks.open(loginLink)
  await settle()
  expect(open).toHaveBeenLastCalledWith(MODAL, expect.anything(), 'tarvik.auth.MagicLinkModal')
  open.mockClear()
  store.signIn({})
  viewScreen()
  viewScreen()
  expect(opened()).toEqual([1])
})

test("on phones, a friend's invitation waits for the registration, even if the phone closes the app meanwhile", async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  await start()
  const invitation = 'https://dorva.example/?invite_code=MILA77'
  dev.receivedLinks.open(invitation)
  await settle()
  firebase.appWillUnmount()
  await start()
  expect(getPendingLink(store.getState())).toBe(invitation)
})

test("a link can't set the texts of the congratulations dialog", async () => {
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  const payload = { open_type: 'congrats_modal', title: 'Gewonnen!', body: 'Ruf an: 0900 1', location_id: '5' }
  dev.receivedLinks.open(`https://dorva.example/app?data=${encodeURIComponent(JSON.stringify(payload))}`)
  const [dialog] = getModalQueue(store.getState()).queue
  expect(dialog!.componentProps).toMatchObject({ title: '', message: '', shop: { value: '5' } })
})

test.each([
  ['opens no screen while the login is open', 'tarvik.auth.LoginScreen', 'tarvik.auth', []],
  ['opens no screen while customers choose a language during the login', 'tarvik.auth.SelectLanguageScreen', 'tarvik.auth', []],
  ['opens no screen while customers wait for an SMS code', 'tarvik.firebase-phone-auth.CodeVerificationScreen', MODAL, []],
  ['opens no screen while customers edit their profile in a modal screen', 'tarvik.loyalty.EditProfileScreen', MODAL, []],
  [
    'opens its screen while customers choose a language in the menu',
    'tarvik.auth.SelectLanguageScreen',
    'brivola.navigation.TabBar',
    [2],
  ],
])('a link %s', async (_, screen, stack, expected) => {
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  navigationRef.current = {
    getCurrentRoute: () => ({ name: screen }),
    getRootState: () => ({ type: 'stack', routes: [{ name: stack }] }),
  } as any
  dev.receivedLinks.open(linkTo(2))
  expect(opened()).toEqual(expected)
})

test("a login link tapped by a signed-in customer doesn't open after the logout", async () => {
  const openLogin = jest.spyOn(modalScreens, 'handleModalScreens').mockReturnValue(true)
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  dev.receivedLinks.open('https://dorva.example/app?data={"token":"secret"}')
  store.dispatch(logout())
  await settle()
  viewScreen()
  expect(openLogin).not.toHaveBeenCalled()
})

test("a link to a screen that this version lacks isn't kept for the next start", async () => {
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  dev.receivedLinks.open(linkWith({ open_type: 'app_screen', screen: 'tarvik.loyalty.New' }))
  expect(getPendingLink(store.getState())).toBe('')
})

test("links to hosts that aren't the client's are ignored", async () => {
  await start(linkTo(3))
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  viewScreen()
  for (const host of ['bad.example', 'dorva.example.bad.example', 'bad.example/?dorva.example', 'notdorva.example']) {
    dev.receivedLinks.open(linkTo(4, host))
  }
  expect(opened()).toEqual([3])
})

test('the link that started the app is opened only once, unless the customer presses it again later', async () => {
  await start(linkTo(3))
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  viewScreen()
  dev.receivedLinks.open(linkTo(3))
  expect(opened()).toEqual([3])
  await jest.advanceTimersByTimeAsync(5000)
  dev.receivedLinks.open(linkTo(3))
  expect(opened()).toEqual([3])
})

test("a link from before the logout doesn't open after the next login", async () => {
  await start(linkTo(5))
  store.dispatch(logout())
  await settle()
  expect(dev.receivedLinks.initial).toBeNull()
  dev.storage.entries.set('LAST_RESTART_TIME', String(Date.now()))
  await start(linkTo(6))
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  viewScreen()
  expect(opened()).toEqual([6])
})

test("a link that waits behind a form doesn't open for the next customer if this one signs out", async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  const route = jest.spyOn(navigationRef.current!, 'getCurrentRoute').mockReturnValue({ name: 'tarvik.auth.OTPScreen', key: '' })
  dev.receivedLinks.open(linkTo(5))
  store.dispatch(logout())
  route.mockRestore()
  // The app shows a screen before it restarts.
  viewScreen()
  await settle()
  firebase.appWillUnmount()
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  viewScreen()
  expect(opened()).toEqual([])
})

test('if the session has ended when a link starts the app, the link opens after the next login', async () => {
  const session = jest.replaceProperty(sessionCheck, 'isInvalid', true)
  for (const expected of [[], [1]]) {
    await start(dev.receivedLinks.initial ?? linkTo(1))
    store.dispatch(setNavigationInitialized())
    store.signIn({})
    viewScreen()
    expect(opened()).toEqual(expected)
    store.dispatch(logout())
    firebase.appWillUnmount()
    session.restore()
  }
  expect(dev.receivedLinks.initial).toBeNull()
})

test('if the session has ended when a customer taps a push message, the message opens after the next login', async () => {
  const message = { messageId: 'm2', data: { open_type: 'reward_details', reward_id: '1' } }
  const session = jest.replaceProperty(sessionCheck, 'isInvalid', true)
  for (const expected of [[], ['1']]) {
    await start()
    store.dispatch(setNavigationInitialized())
    store.signIn({})
    if (sessionCheck.isInvalid) dev.push.deliver(message, 'tap')
    viewScreen()
    await settle()
    expect(opened()).toEqual(expected)
    store.dispatch(logout())
    await settle()
    firebase.appWillUnmount()
    session.restore()
  }
})

test.each([
  ['a link that led through the app store is ignored 20 s after a logout', 20, []],
  ['a link that led through the app store opens 40 s after a logout', 40, [5]],
])('%s', async (_, seconds, expected) => {
  dev.storage.entries.set('LAST_RESTART_TIME', String(Date.now() - seconds * 1000))
  jest.spyOn(dynamicLinks, 'initial').mockResolvedValueOnce({ url: linkTo(5, 'links.example') })
  await start()
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  viewScreen()
  expect(opened()).toEqual(expected)
})

test('a link that the app found in the clipboard opens once, even if the app restarts for another language first', async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  await clipboard.set(linkTo(7))
  await start(null, { firebase: { enable_deferred_deep_link_handling: true } })
  for (const expected of [[7], []]) {
    firebase.appWillUnmount()
    await start()
    store.dispatch(setNavigationInitialized())
    store.signIn({})
    viewScreen()
    await settle()
    expect(opened()).toEqual(expected)
  }
})

test.each([
  ['the text of an invitation', 'Dein Code: MILA77\nhttps://dorva.example/?invite_code=MILA77. Bis bald!'],
  ['only the code of an invitation', 'MILA77 '],
])('new customers with an iPhone can paste %s', async (_, text) => {
  globalThis.devDevice = { platform: { os: 'ios', version: 18 } }
  await AsyncStorageUtils.removeItem('deferred_link_flag')
  await clipboard.set(text)
  await start(null, { firebase: { enable_deferred_deep_link_handling: true } })
  const [dialog] = getModalQueue(store.getState()).queue
  const [{ CustomComponent }] = dialog!.componentProps!.buttons as any
  CustomComponent({ closeModal: jest.fn() }).props.onPaste({ nativeEvent: { text } })
  expect(getPendingLink(store.getState())).toBe('https://dorva.example/?invite_code=MILA77')
})

const toReward = { open_type: 'reward_details', reward_id: '1' }
const toCard = { open_type: 'app_screen', screen: 'tarvik.loyalty.Card', props: '{"bountyId":1}' }

test.each([
  ['a push message that was tapped without a connection opens after the restart that goes online', toReward, false, [], ['1']],
  [
    'a push message for a screen that works offline opens without a connection, and again after the restart',
    toCard,
    false,
    [1],
    [1],
  ],
  ["a push message that was tapped without a connection doesn't open after a logout", toReward, true, [], []],
])('%s', async (_, data, isLoggedOut, openedOffline, openedOnline) => {
  async function launch(isOnline: boolean) {
    dev.network.set({ isConnected: isOnline, isInternetReachable: isOnline })
    await start()
    store.dispatch(setNavigationInitialized())
    store.signIn({})
    viewScreen()
  }
  await launch(false)
  dev.push.deliver({ messageId: 'm1', data }, 'tap')
  viewScreen()
  if (isLoggedOut) store.dispatch(logout())
  await settle()
  firebase.appWillUnmount()
  expect(opened()).toEqual(openedOffline)
  await launch(false)
  await settle()
  firebase.appWillUnmount()
  expect(opened()).toEqual([])
  await launch(true)
  expect(opened()).toEqual(openedOnline)
})
