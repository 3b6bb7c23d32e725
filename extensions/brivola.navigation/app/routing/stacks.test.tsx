import { getApp } from '@app/framework'
import { Text } from '@app/kit'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { NAV_APP_SCREENS_STACK } from '../names'
import { getCurrentRoute, goBack } from './container'
import { navigateTo } from './navigate'
import { closeModal, ModalScreens, NavigationStacks, openInModal, replaceInModal } from './stacks'

const Screen = ({ route }: any) => <Text>{route.name}</Text>
const screens = { 'client.home.Home': Screen, 'client.home.Details': Screen, 'client.news.News': Screen }
const home = shortcut('client.home.Home')
const news = shortcut('client.news.News')
const warn = jest.spyOn(console, 'warn').mockImplementation()
const clock = jest.spyOn(performance, 'now')

let now = performance.now()
/** Runs the steps one second apart, so that none counts as a double tap. */
async function inTurn(...steps: (() => void)[]) {
  for (const step of steps) {
    now += 1000
    clock.mockReturnValue(now)
    await act(async () => step())
  }
  return getCurrentRoute()?.name
}

const stackScreens = ['Login', 'Register', 'client.home.Details'].map(name => ({ name, component: Screen }))
NavigationStacks.registerNavigationStack({ name: 'on top of', screens: stackScreens })
NavigationStacks.registerNavigationStack({ name: 'inside', screens: stackScreens, rootStack: false })
ModalScreens.registerModalScreens(['client.home.Details', { name: 'Hint', component: Screen }, { name: 'Hint' }])

let navigation: ReturnType<typeof openNavigation>

beforeEach(() => {
  navigation = openNavigation([home, news], screens)
  warn.mockClear()
})
afterEach(async () => {
  await inTurn(
    () => NavigationStacks.closeStack('on top of'),
    () => NavigationStacks.closeStack('inside'),
    () => closeModal(),
  )
})

const toNews = () => navigateTo<string>('client.news.News.client.news.News')
const details = () => navigateTo<string>('client.home.Details')

describe.each(['on top of', 'inside'])('%s the main navigation:', name => {
  const open = (target?: string) => () => NavigationStacks.openStack(name, {}, target)
  const close = () => NavigationStacks.closeStack(name)

  test('a stack opens its first screen, and closing it closes all its screens', async () => {
    expect(await inTurn(details, open())).toBe('Login')
    expect(await inTurn(open('Register'))).toBe('Register')
    expect(await inTurn(close)).toBe('client.home.Details')
  })

  test('closing a stack returns to the screen that last opened the stack', async () => {
    expect(await inTurn(details, open(), goBack, toNews, open(), close)).toBe('client.news.News')
  })

  test('a stack can contain the same screen twice', async () => {
    const another = (bountyId: number) => () => NavigationStacks.openAnother<string>(name, { bountyId }, 'client.home.Details')
    await inTurn(toNews, another(1), another(2))
    expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 2 } })
    await inTurn(goBack)
    expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 1 } })
    expect(await inTurn(another(3), close)).toBe('client.news.News')
  })

  test('a stack does not open if it lacks the requested screen', async () => {
    expect(await inTurn(details, open('Payments'))).toBe('client.home.Details')
  })

  test('closeStack calls the given function instead of returning to the previous screen', async () => {
    expect(await inTurn(open(), () => NavigationStacks.closeStack(name, toNews))).toBe('client.news.News')
  })

  test('closing a stack returns to the first tab if the previous screen no longer exists', async () => {
    expect(await inTurn(toNews, open(), () => navigation.hide([news.id]), close)).toBe('client.home.Home')
  })

  test('closing a stack that is not open logs a warning', async () => {
    expect(await inTurn(toNews, close)).toBe('client.news.News')
    expect(warn).toHaveBeenCalledWith('Unable to find matching stack to close. Ignoring')
  })
})

test('a screen that several stacks contain opens in the current stack', async () => {
  await inTurn(() => NavigationStacks.openStack('on top of'), details)
  expect(await inTurn(goBack)).toBe('Login')
})

describe('with a stack that contains all screens', () => {
  const details = (bountyId: unknown, title?: string) => () => navigateTo<string>('client.home.Details', { bountyId, title })
  const byLink = (bountyId: unknown) => () =>
    NavigationStacks.openStack<string>(NAV_APP_SCREENS_STACK, { bountyId }, 'client.home.Details')
  const content = () => getCurrentRoute()?.params

  beforeAll(() => {
    const all = Object.entries(screens).map(([name, component]) => ({ name, component }))
    NavigationStacks.registerNavigationStack({ name: NAV_APP_SCREENS_STACK, screens: all })
  })
  beforeEach(() => void Object.assign(getApp().getScreens(), screens))
  afterAll(() => NavigationStacks.removeNavigationStack(NAV_APP_SCREENS_STACK))

  test("a screen of another tab opens over the current tab, and links to the same content don't open it twice", async () => {
    await inTurn(toNews, details(101, 'Melange'), byLink('102'), byLink('101'))
    expect(content()).toMatchObject({ bountyId: '101' })
    expect(await inTurn(goBack)).toBe('client.news.News')
  })

  test('closing the stack returns to the screen that last opened it, however that happened', async () => {
    await inTurn(byLink(101), goBack, toNews, details(102))
    await inTurn(() => NavigationStacks.closeStack(NAV_APP_SCREENS_STACK))
    expect(getCurrentRoute()?.name).toBe('client.news.News')
  })
})

test('closing the modal screens returns to the screen from which the first of them was opened', async () => {
  await inTurn(
    toNews,
    () => openInModal<string>('Hint'),
    () => openInModal<string>('client.home.Details', { bountyId: 7 }),
  )
  expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 7 } })
  expect(await inTurn(closeModal)).toBe('client.news.News')
  expect(await inTurn(() => openInModal<string>('Unknown'))).toBe('client.news.News')
  expect(warn).toHaveBeenCalledWith('Attempting to navigate to modal screen that is not registered')
})

test('replaceInModal replaces the current modal screen, so that "back" leaves the modal stack', async () => {
  await inTurn(
    toNews,
    () => replaceInModal<string>('Hint'),
    () => replaceInModal<string>('client.home.Details', { bountyId: 7 }),
  )
  expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 7 } })
  expect(await inTurn(goBack)).toBe('client.news.News')
})

test('the first modal screen has a close button, those on top of it a back button', async () => {
  await inTurn(() => openInModal<string>('Hint'))
  expect(screen.getByTestId('button.header.close')).toBeTruthy()
  await inTurn(
    () => openInModal<string>('client.home.Details'),
    () => fireEvent.press(screen.getByTestId('button.header.back')),
  )
  expect(getCurrentRoute()?.name).toBe('Hint')
})

test('screens appear at once if the customer prefers reduced motion', async () => {
  await inTurn(
    details,
    () => NavigationStacks.openStack('on top of'),
    () => openInModal<string>('Hint'),
  )
  const animated = () => screen.UNSAFE_root.findAll(({ props }) => props.transitionSpec).map(({ props }) => props)
  const positions = () => animated().map(({ styleInterpolator }) => styleInterpolator)
  const before = positions()
  const listeners: any[][] = jest.mocked(AccessibilityInfo.addEventListener).mock.calls
  const [, change] = listeners.find(([event]) => event === 'reduceMotionChanged')!
  await inTurn(() => change(true))
  expect(new Set(animated().map(({ transitionSpec }) => transitionSpec.open.config.duration))).toEqual(new Set([0]))
  // Otherwise, iPhones could leave an open screen outside the window.
  expect(positions()).toEqual(before)
  await inTurn(() => change(false))
})

test('opening an unknown stack throws', () => {
  expect(() => NavigationStacks.openStack('Unknown')).toThrow('Stack with name Unknown is not registered')
})

test('registering a modal screen without a name throws', () => {
  const nameless = { name: '', options: {} }
  expect(() => ModalScreens.registerModalScreens([nameless])).toThrow(JSON.stringify(nameless))
})
