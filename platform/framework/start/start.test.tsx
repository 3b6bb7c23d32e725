import { dev } from '@app/device/dev'
import { splash } from '@app/device/splash'
import { act, render, screen } from '@testing-library/react-native'
import { type ReactNode, StrictMode } from 'react'
import { Text, View } from 'react-native'
import { getApp, getExtension, hasExtension } from '../extensions/app'
import { after, before, priorities, setPriority } from '../extensions/priorities'
import type { Registry } from '../extensions/types'
import { lazyPart } from '../screens/lazyScreen'
import { AppBuilder } from './AppBuilder'

let calls: string[]
let warn: jest.SpyInstance

beforeEach(() => {
  jest.useFakeTimers()
  calls = []
  warn = jest.spyOn(console, 'warn').mockImplementation()
})
afterEach(() => {
  warn.mockRestore()
  jest.useRealTimers()
})

const log = (text: string) => () => void calls.push(text)
const slowly = (text: string) => async () => {
  calls.push(`${text} begins`)
  await new Promise(resolve => setTimeout(resolve, 5))
  calls.push(`${text} ends`)
}
const provider = (id: string) => (children: ReactNode) => <View testID={id}>{children}</View>

async function start(registry: Registry) {
  const Root = new AppBuilder().setExtensions(registry).build()
  render(<Root appId={7} />, { wrapper: StrictMode })
  // The first line lets the app render. The second one runs the tasks that were started by rendering.
  await act(() => jest.advanceTimersByTimeAsync(100))
  await act(() => jest.advanceTimersByTimeAsync(100))
}

test('extensions start in the order of their priorities, even if one of them fails', async () => {
  await start({
    late: { appWillMount: log('default'), appDidMount: () => Promise.reject(new Error('offline')) },
    broken: {
      appWillMount: () => {
        throw new Error('no settings')
      },
      appDidMount: log('mounted'),
      appDidFinishLaunching: log('launched'),
    },
    empty: { appDidMount: slowly('session') },
    texts: { appWillMount: setPriority(slowly('after init'), after(priorities.INIT)) },
    store: { appWillMount: setPriority(slowly('before init'), before(priorities.INIT)) },
    settings: { appWillMount: setPriority(log('init'), priorities.INIT), render: () => <Text>content</Text> },
  })
  expect(calls).toEqual([
    'before init begins',
    'before init ends',
    'init',
    'after init begins',
    'after init ends',
    'default',
    'mounted',
    'session begins',
    'session ends',
    'launched',
  ])
  expect(warn.mock.calls.map(([text]) => text)).toEqual([
    expect.stringContaining('appWillMount of broken failed: Error'),
    expect.stringContaining('appDidMount of late failed: Error'),
  ])
  expect(screen.getByText('content')).toBeTruthy()
})

test('the app restarts when a new window replaces a closed window', async () => {
  const listener = { appWillMount: log('listens'), appWillUnmount: log('stops') }
  const Root = new AppBuilder().setExtensions({ listener }).build()
  render(<Root />, { wrapper: StrictMode })
  await act(() => jest.advanceTimersByTimeAsync(100))
  dev.appState.set('background')
  screen.unmount()
  await act(async () => undefined)
  expect(calls).toEqual(['listens', 'stops'])

  render(<Root />, { wrapper: StrictMode })
  expect(dev.restart.count).toBe(0)
  act(() => dev.appState.set('active'))
  expect(dev.restart.count).toBe(1)
  expect(calls).toEqual(['listens', 'stops'])
})

test('the providers of extensions wrap the whole app in the order of their priority', async () => {
  await start({
    inner: { renderProvider: provider('inner'), render: () => <Text>second</Text> },
    outer: {
      renderProvider: setPriority(provider('outer'), priorities.STORE),
      render: setPriority(() => <Text>first</Text>, priorities.NAVIGATION),
    },
  })
  const tree = JSON.stringify(screen.toJSON())
  const order = ['outer', 'inner', 'first', 'second'].map(text => tree.indexOf(`"${text}"`))
  expect(order).toEqual([...order].sort((a, b) => a - b))
  expect(order).not.toContain(-1)
})

const failingStart: [string, Registry][] = [
  [
    "the Redux store can't be created",
    {
      store: { appWillMount: setPriority(() => Promise.reject(new Error('no reducer')), before(priorities.INIT)) },
      next: { appWillMount: () => calls.push('next'), render: () => <Text>content</Text> },
    },
  ],
  [
    "the content can't be drawn",
    {
      broken: {
        render: () => {
          throw new Error('no style')
        },
      },
    },
  ],
]

test.each(failingStart)('the customer is asked to open the app again if %s', async (_, registry) => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  splash.keep()
  globalThis.devDevice = { deviceInfo: { appVersion: '2.1.0', buildNumber: '17' } }
  await start(registry)
  expect(screen.getByRole('button')).toBeTruthy()
  expect(screen.getByText(/^2\.1\.0 \(17\) Error/)).toBeTruthy()
  expect(dev.splash.shown).toBe(false)
  expect(calls).toEqual([])
  error.mockRestore()
})

test('getExtension and hasExtension only find extensions of this build', async () => {
  const HomeScreen = () => null
  const PartOfScreens = lazyPart(async () => HomeScreen)
  const card = { screens: { HomeScreen, PartOfScreens, Missing: undefined as any } }
  await start({ card })
  expect(getApp().props.appId).toBe(7)
  expect(getApp().getScreens()).toEqual({ 'card.HomeScreen': HomeScreen })
  expect(getExtension('card')).toBe(card)
  expect(['card', 'news', 'constructor'].filter(hasExtension)).toEqual(['card'])
})
