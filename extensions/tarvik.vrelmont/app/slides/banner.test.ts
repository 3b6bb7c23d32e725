import { dev } from '@app/device/dev'
import { bindStyle, getImageSize } from '@app/kit'
import { hasOnlyFailed, loaded } from '@app/resources'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { createElement } from 'react'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { appDidMount } from '../lifecycle'
import { getDeepLinkAction } from '../links/getDeepLinkAction'
import type { DeepLinkPayload } from '../links/payload'
import { resolveDeepLinkNavigation, runDeepLinkAction } from '../links/runDeepLinkAction'
import { BANNER_SCHEMA } from '../names'
import { fetchBannerData } from '../state/actions'
import { getBannerByKey } from '../state/selectors'
import { BannerSwiperT } from './BannerSlides'
import { bannerWidths, dotsPlace } from './bannerSize'
import { runSlideAction } from './runSlideAction'

jest.mock('@app/kit', () => ({ ...jest.requireActual('@app/kit'), getImageSize: jest.fn() }))
jest.mock('../links/getDeepLinkAction', () => ({ getDeepLinkAction: jest.fn() }))
jest.mock('../links/runDeepLinkAction', () => ({ resolveDeepLinkNavigation: jest.fn(), runDeepLinkAction: jest.fn() }))

const layout = {
  horizontalOffset: 15,
  fullWidthMode: false,
  slideWrapperOffset: 10,
  showPaginationUnderSlides: false,
  showDropShadow: true,
}
const style = { dotStyle: { height: 8 }, paginationStyle: { bottom: 10 } }

test('a banner is as wide as the screen, apart from its margins', () => {
  expect(bannerWidths(layout, 360)).toEqual({ width: 330, slideWidth: 330 })
  expect(bannerWidths({ ...layout, fullWidthMode: true }, 360)).toEqual({ width: 360, slideWidth: 340 })
})

test.each([
  ['the dots of a banner are drawn over its pictures', {}, 2, 110, 10],
  ["the dots of a full-width banner are drawn above the banner's shadow", { fullWidthMode: true }, 2, 122, 22],
  ['the dots of a banner can be below its pictures', { showPaginationUnderSlides: true }, 2, 130, 0],
  ['a banner with only one picture has no space for dots', { showPaginationUnderSlides: true }, 1, 110, 0],
])('%s', (_, changes, slides, height, bottom) => {
  const place = () => dotsPlace(110, slides, { ...layout, ...changes }, style)
  place()
  expect(place()).toEqual({ height, pagination: { bottom } })
})

const BannerSwiper = bindStyle('tarvik.vrelmont.BannerSwiper')(BannerSwiperT)

test.each<[string, DeepLinkPayload, boolean]>([
  ['with an action is a button', { shortcut_ids: ['beans'] }, true],
  ['without an action is only a picture, but also reports taps', {}, false],
  ['whose action has no content is only a picture, too', { url: undefined, shortcut_ids: [] }, false],
])('for screen readers and keyboards, a slide %s', (_, action, isButton) => {
  const events: string[] = []
  AnalyticsManager.addObserver(({ eventName }) => void events.push(eventName))
  const slides = [{ id: 1, order: 0, image: 'https://a.example/1.jpg', action }]
  render(createElement(BannerSwiper, { bannerData: { dimensions: { width: 2, height: 1 }, slides } }))
  const touchArea = screen.getByTestId('bannerSwiper0')
  fireEvent.press(touchArea)
  expect(events).toEqual([AnalyticsEvents.BANNER_SLIDE_CLICK])
  expect(screen.queryAllByRole('button')).toHaveLength(isButton ? 1 : 0)
  expect(touchArea.props.focusable).toBe(isButton)
  expect(screen.getAllByLabelText(/1 \/ 1$/)).toHaveLength(1)
})

test("a banner appears once the connection is back if its first picture couldn't be loaded", async () => {
  jest.mocked(getImageSize).mockRejectedValueOnce(new Error()).mockResolvedValueOnce({ width: 2, height: 1 })
  const slides = [{ id: 1, order: 0, image: 'https://a.example/1.jpg' }]
  render(createElement(BannerSwiper, { bannerData: { slides } }))
  await act(async () => {})
  expect(screen.queryByTestId('bannerSwiper0')).toBeNull()
  await act(async () => dev.network.set({ isConnected: false, isInternetReachable: false }))
  await act(async () => dev.network.set({ isConnected: true, isInternetReachable: true }))
  expect(screen.getByTestId('bannerSwiper0')).toBeTruthy()
})

test('a banner that the client has deleted disappears, and customers see no error message in its place', async () => {
  const store = startStore()
  appDidMount()
  serve({ 'app-banner': answerWith(404) })
  const banner = () => getBannerByKey(store.getState(), 'home')
  await store.dispatch(fetchBannerData('home'))
  expect(hasOnlyFailed(banner())).toBe(false)
  const stored = { type: BANNER_SCHEMA, id: '1', attributes: { slides: [{ id: 1 }] } }
  store.dispatch(loaded(BANNER_SCHEMA, { data: stored }, '', { key: 'home' }))
  await store.dispatch(fetchBannerData('home'))
  expect(banner().slides).toBeUndefined()
})

describe('runSlideAction', () => {
  const settings = { link_token_enabled: true, link_token_whitelist: 'shop.example' }
  const ours = 'https://shop.example/a'
  const withToken = `${ours}?vr_token={{externalToken}}`
  beforeAll(() => void startStore({ 'tarvik.web-view': {} }))
  beforeEach(() => jest.clearAllMocks())

  test.each([
    ['opens its address in the app if the action has no type', { url: ours }, { url: ours, open_type: 'web_view' }],
    [
      "adds the customer's token to an address that opens in the browser",
      { url: ours, open_type: 'browser' },
      { url: withToken, open_type: 'browser' },
    ],
    [
      'adds the token before the part of the page that the address names',
      { url: `${ours}#menu?`, open_type: 'browser' },
      { url: `${withToken}#menu?` },
    ],
    [
      'adds the token to the route of a page with "#/" in its address',
      { url: `${ours}#/menu`, open_type: 'browser' },
      { url: `${ours}#/menu?vr_token={{externalToken}}` },
    ],
    [
      'adds the token to such a route even if the address has parameters before it',
      { url: `${ours}?lang=de#/menu`, open_type: 'browser' },
      { url: `${ours}?lang=de#/menu?vr_token={{externalToken}}` },
    ],
    [
      'adds no token to an address on another host',
      { url: 'https://a.example', open_type: 'browser' },
      { url: 'https://a.example' },
    ],
  ])('pressing a slide %s', (_, action, payload) => {
    jest.mocked(getDeepLinkAction).mockReturnValue({ screen: 'there' })
    runSlideAction(action, settings)
    expect(getDeepLinkAction).toHaveBeenCalledWith(expect.objectContaining(payload), true)
    expect(runDeepLinkAction).toHaveBeenCalledWith({ screen: 'there' })
  })

  test("a slide's URL is passed on to the screen that the slide opens, with the customer's token", () => {
    runSlideAction({ url: ours, shortcut_ids: ['a'], props: { title: 'Hi' } }, settings)
    const action = {
      shortcutIds: ['a'],
      props: expect.objectContaining({ title: 'Hi', url: withToken }),
      childName: '',
      childShortcutIds: [],
      childProps: expect.anything(),
    }
    expect(resolveDeepLinkNavigation).toHaveBeenCalledWith(expect.objectContaining(action))
  })

  test.each([
    ['without an action', undefined],
    ['with an empty action', {}],
    ['with null in place of an action', null],
    ['with a string in place of an action', 'text'],
  ])('pressing a slide %s does nothing', (_, action) => {
    runSlideAction(action as any, settings)
    expect(getDeepLinkAction).not.toHaveBeenCalled()
  })
})
