import type { AppStateName } from '@app/device/app-state'
import { dev } from '@app/device/dev'
import { network } from '@app/device/network'
import { Text } from '@app/kit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { restartApp } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import * as lifecycle from '../lifecycle'
import { getIsInternetAvailable } from '../state/selectors'
import { fetchNetInfoStatus, offerRestartWhenOnline } from './connection'
import { OfflineModeScreen, withOfflineMode } from './OfflineModeScreen'
import { OfflineNotice } from './OfflineNotice'

const offline = { isConnected: false, isInternetReachable: false }
const online = { isConnected: true, isInternetReachable: true }

beforeEach(() => {
  dev.reset()
  startStore()
})

const Content = () => <Text>Rewards</Text>
const Capable = Object.assign(() => <Text>Rewards</Text>, { offlineModeCapable: true })

test.each([
  { name: 'a screen shows its content while the phone is online', network: online, shows: true },
  {
    name: 'a screen shows its content while it is unknown whether the internet can be reached',
    network: { isInternetReachable: null },
    shows: true,
  },
  { name: 'a screen shows the offline message without internet', network: offline, shows: false },
  { name: 'a screen shows the offline message if the start took too long', network: online, timedOut: true, shows: false },
  { name: 'a screen shows the offline message until the connection is first checked', shows: false },
  { name: 'a screen that works offline shows its content without internet', network: offline, Screen: Capable, shows: true },
  { name: 'a folder shows its content without internet', network: offline, route: 'brivola.sub-navigation.List', shows: true },
])('$name', async ({ network, timedOut, Screen = Content, route, shows }) => {
  if (network) {
    dev.network.set(network)
    await fetchNetInfoStatus(timedOut)
  }
  const Decorated = withOfflineMode(Screen)
  render(
    <Provider store={getStore()}>
      <Decorated route={{ name: route ?? 'tarvik.loyalty.Rewards' }} />
    </Provider>,
  )
  expect(Boolean(screen.queryByText('Rewards'))).toBe(shows)
  expect(Boolean(screen.queryByTestId('screen.offline'))).toBe(!shows)
})

test.each([
  { name: 'after a slow start, customers can try again', network: online, timedOut: true, restarts: 1 },
  { name: 'without a connection, no button promises that a restart helps', network: offline, timedOut: true, restarts: 0 },
])('$name', async ({ network, timedOut, restarts }) => {
  dev.network.set(network)
  await fetchNetInfoStatus(timedOut)
  for (const Message of [OfflineModeScreen, OfflineNotice]) {
    dev.restart.count = 0
    const { unmount } = render(<Message />, { wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider> })
    for (const button of screen.queryAllByTestId('emptyState.retry')) await act(async () => void fireEvent.press(button))
    expect(dev.restart.count).toBe(restarts)
    unmount()
  }
})

test("a time-out after the start doesn't switch the app to offline mode", async () => {
  await fetchNetInfoStatus(false)
  await fetchNetInfoStatus(true)
  expect(getIsInternetAvailable(getStore().getState())).toBe(true)
})

test('an app that was started offline offers a restart when the connection is back, and again when customers who refused return', async () => {
  dev.network.set(offline)
  await fetchNetInfoStatus()
  const dispatch = jest.spyOn(getStore(), 'dispatch')
  const stop = offerRestartWhenOnline()
  expect(dev.alert.shown).toBeNull()

  dev.network.set(online)
  const [no, yes] = dev.alert.shown!.buttons
  yes!.onPress!()
  expect(dispatch).toHaveBeenCalledWith(restartApp())
  dev.alert.press(no!.text)

  dev.network.set(offline)
  dev.network.set(online)
  expect(dev.alert.shown).toBeNull()

  dev.appState.set('background')
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000)
  dev.appState.set('active')
  await network.read()
  expect(dev.alert.shown).not.toBeNull()
  stop()
  jest.restoreAllMocks()
})

const connections = { online, offline }
type Connection = keyof typeof connections
type Event = Connection | AppStateName | 'a minute'

test.each<[string, { start: Connection[]; timedOut?: boolean; later: Event[]; isAsked: boolean }]>([
  [
    'offers a restart if the connection was lost at the end of the start',
    { start: ['online', 'offline'], later: ['online'], isAsked: true },
  ],
  [
    "doesn't ask if the connection came back before the end of the start",
    { start: ['offline', 'online'], later: [], isAsked: false },
  ],
  ["doesn't ask if the connection is lost later", { start: ['online'], later: ['offline', 'online'], isAsked: false }],
  [
    "doesn't ask if the start took too long despite a connection",
    { start: ['online'], timedOut: true, later: [], isAsked: false },
  ],
  [
    'offers a restart with a new connection if the start took too long',
    { start: ['online'], timedOut: true, later: ['offline', 'online'], isAsked: true },
  ],
  [
    'offers a restart when the customer returns to the app if the start took too long',
    { start: ['online'], timedOut: true, later: ['background', 'a minute', 'active'], isAsked: true },
  ],
  [
    "doesn't ask customers who only lock their phone for a moment if the start took too long",
    { start: ['online'], timedOut: true, later: ['background', 'active', 'a minute', 'inactive', 'active'], isAsked: false },
  ],
  [
    "doesn't ask when a system dialog closes if the start took too long",
    { start: ['online'], timedOut: true, later: ['inactive', 'active'], isAsked: false },
  ],
])('an app %s', async (_, { start, timedOut = false, later, isAsked }) => {
  dev.network.set(connections[start[0]!])
  await lifecycle.appWillMount()
  lifecycle.appDidMount()
  for (const next of start.slice(1)) dev.network.set(connections[next])
  await fetchNetInfoStatus(timedOut)
  lifecycle.appDidFinishLaunching()
  for (const next of later) {
    if (next === 'online' || next === 'offline') dev.network.set(connections[next])
    else if (next === 'a minute') jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000)
    else dev.appState.set(next)
  }
  await network.read()
  expect(dev.alert.shown !== null).toBe(isAsked)
  lifecycle.appWillUnmount()
  jest.restoreAllMocks()
})
