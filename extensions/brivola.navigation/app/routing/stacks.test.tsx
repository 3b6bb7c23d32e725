import { Text } from '@app/kit'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { openNavigation, shortcut } from '../../test/openNavigation'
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
/** Runs the steps a second apart, so that none counts as a double tap. */
async function inTurn(...steps: (() => void)[]) {
  for (const step of steps) {
    now += 1000
    clock.mockReturnValue(now)
    await act(async () => step())
  }
  return getCurrentRoute()?.name
}

const stackScreens = ['Login', 'Register', 'client.home.Details'].map(name => ({ name, component: Screen }))
NavigationStacks.registerNavigationStack({ name: 'beside', screens: stackScreens })
NavigationStacks.registerNavigationStack({ name: 'inside', screens: stackScreens, rootStack: false })
ModalScreens.registerModalScreens(['client.home.Details', { name: 'Hint', component: Screen }, { name: 'Hint' }])

let navigation: ReturnType<typeof openNavigation>

beforeEach(() => {
  navigation = openNavigation([home, news], screens)
  warn.mockClear()
})
afterEach(async () => {
  await inTurn(
    () => NavigationStacks.closeStack('beside'),
    () => NavigationStacks.closeStack('inside'),
    () => closeModal(),
  )
})

const toNews = () => navigateTo<string>('client.news.News.client.news.News')
const details = () => navigateTo<string>('client.home.Details')

describe.each(['beside', 'inside'])('a stack %s the main navigation', name => {
  const open = (target?: string) => () => NavigationStacks.openStack(name, {}, target)
  const close = () => NavigationStacks.closeStack(name)

  test('opens at its first screen, and closes to where it was first opened', async () => {
    expect(await inTurn(details, open())).toBe('Login')
    expect(await inTurn(open('Register'))).toBe('Register')
    expect(await inTurn(close)).toBe('client.home.Details')
  })

  test('closes to where it was last opened, if it had been left with the back button', async () => {
    expect(await inTurn(details, open(), goBack, toNews, open(), close)).toBe('client.news.News')
  })

  test('can open a second screen of the same kind on top of the first', async () => {
    const another = (bountyId: number) => () => NavigationStacks.openAnother<string>(name, { bountyId }, 'client.home.Details')
    await inTurn(toNews, another(1), another(2))
    expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 2 } })
    await inTurn(goBack)
    expect(getCurrentRoute()).toMatchObject({ name: 'client.home.Details', params: { bountyId: 1 } })
    expect(await inTurn(another(3), close)).toBe('client.news.News')
  })

  test('does not open for a screen that it lacks', async () => {
    expect(await inTurn(details, open('Payments'))).toBe('client.home.Details')
  })

  test('closes with the function that its opener has passed', async () => {
    expect(await inTurn(open(), () => NavigationStacks.closeStack(name, toNews))).toBe('client.news.News')
  })

  test('closes to the first tab if its opener no longer exists', async () => {
    expect(await inTurn(toNews, open(), () => navigation.hide([news.id]), close)).toBe('client.home.Home')
  })

  test('logs a warning if it is closed without being open', async () => {
    expect(await inTurn(toNews, close)).toBe('client.news.News')
    expect(warn).toHaveBeenCalledWith('Unable to find matching stack to close. Ignoring')
  })
})

test('a screen that several stacks contain opens in the focused one', async () => {
  await inTurn(() => NavigationStacks.openStack('beside'), details)
  expect(await inTurn(goBack)).toBe('Login')
})

test('modal screens close to where the first of them was opened', async () => {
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

test('the next question of a chain replaces the answered one', async () => {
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

test('unknown screens and stacks without a name are refused', () => {
  expect(() => NavigationStacks.openStack('Unknown')).toThrow('Stack with name Unknown is not registered')
  const nameless = { name: '', options: {} }
  expect(() => ModalScreens.registerModalScreens([nameless])).toThrow(JSON.stringify(nameless))
})
