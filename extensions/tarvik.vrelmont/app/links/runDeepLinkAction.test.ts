import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { waitFor } from '@testing-library/react-native'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import { setLocale } from 'brivola.i18n/app/state'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { getDeepLinkAction } from './getDeepLinkAction'
import { runDeepLinkAction } from './runDeepLinkAction'

beforeEach(() => dev.reset())

test.each([
  ['banner', true],
  ['link', false],
])("a %s opens the browser in the customer's language, but without their profile data", async (_, fromSettings) => {
  const store = startStore()
  store.dispatch(setLocale('de'))
  store.signIn({ custom_fields: [{ key: 'nickname', value: 'Mila' }] })
  const url = 'https://shop.example/{{languageCode}}?name={{customUserField.nickname}}'
  runDeepLinkAction(getDeepLinkAction({ open_type: 'browser', url }, fromSettings))
  await waitFor(() => expect(dev.links.opened).toEqual(['https://shop.example/de?name=']))
})

const language = '{{languageCode}}'

test.each([
  ['placeholders', `${language}/.${language}./.${language}.`],
  ['control characters', '.\u0001.'],
])("if only a folder is whitelisted, a link can't bring the customer's token to a page outside it with %s", async (_, path) => {
  const store = startStore()
  store.dispatch(setLocale('de'))
  store.setSettings({ loyalty: { link_token_whitelist: 'https://shop\\.example/club/' } })
  store.dispatch(loaded(USER_EXTERNAL_TOKEN_SCHEMA, { external_token: 'secret' }))
  const url = `https://shop.example/club/${path}/uploads/1?t={{externalToken}}`
  runDeepLinkAction(getDeepLinkAction({ open_type: 'browser', url }))
  await waitFor(() => expect(dev.links.opened).toEqual(['https://shop.example/uploads/1']))
})

test('a survey opens over the tabs if the menu has no forms, because its screen then is no modal one', () => {
  startStore({ 'tarvik.form-builder': { screens: { FormScreen: () => null } } })
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const screen = 'tarvik.form-builder.FormScreen'
  runDeepLinkAction(getDeepLinkAction({ open_type: 'modal_screen', screen, props: { formId: 8 } }))
  expect(openStack).toHaveBeenCalledWith('ALL_SCREENS_STACK', { formId: 8 }, screen)
})

test("without a connection, a link with a friend's code opens its page, and the code is redeemed later", async () => {
  jest.useFakeTimers()
  startStore({ 'tarvik.news': { screens: { NewsScreen: () => null } } })
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError())
  dev.network.set({ isConnected: false })
  runDeepLinkAction(getDeepLinkAction({ screen: 'tarvik.news.NewsScreen', invite_code: 'MILA77' }))
  await jest.advanceTimersByTimeAsync(60_000)
  expect(openStack).toHaveBeenCalledTimes(1)
  const earlier = fetch.mock.calls.length
  dev.network.set({ isConnected: true })
  await jest.advanceTimersByTimeAsync(0)
  expect(fetch.mock.calls.slice(earlier)).toEqual([[expect.stringContaining('/invite-code-redeem/'), expect.anything()]])
  jest.useRealTimers()
})
