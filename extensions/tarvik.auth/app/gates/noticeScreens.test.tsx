import { act } from '@testing-library/react-native'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import { answerWith, serve } from '../../test/fakeServer'
import { openedWith, showScreen } from '../../test/showScreen'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { brivola } from '../texts'
import { MaintenanceModeScreen, MigrationScreen } from './noticeScreens'
import * as openGate from './openGate'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

const maintenance = { application: { maintenance_mode: { enabled: true } } }
const newApp = { application: { migration_screen_config: { enabled: true } } }

test.each([
  ['maintenance, even if the server fails', MaintenanceModeScreen, maintenance, [200, maintenance], [503]],
  // The old server may have been switched off for good.
  ['a new app, but only if the client has withdrawn it', MigrationScreen, newApp, [503], [200]],
] as const)('customers who return reach their card behind an old notice about %s', async (_, Notice, settings, current, old) => {
  jest.useFakeTimers()
  registerResources()
  const close = jest.spyOn(openGate, 'closeModalShowing').mockClear().mockImplementation()
  const { route, navigation } = openedWith({})
  const store = showScreen(<Notice route={route} navigation={{ ...navigation, isFocused: () => true }} />, {
    'tarvik.auth': { reducer, middleware, brivola },
  })
  const returnWhile = (first: readonly [number, object?], later = first) =>
    act(async () => {
      const answers = [answerWith(...first)]
      serve({ '/extensions/': () => (answers.pop() ?? answerWith(...later))() })
      dev.appState.set('background')
      dev.appState.set('active')
      await jest.advanceTimersByTimeAsync(5000)
    })
  await act(async () => {
    await fetchNetInfoStatus()
    store.setSettings(settings)
    store.signIn({})
  })
  await returnWhile(current)
  // A phone that has just woken up may not be connected yet.
  await returnWhile([503], current)
  expect(close).not.toHaveBeenCalled()
  await returnWhile(old)
  expect(close).toHaveBeenCalledTimes(1)
})
