import { act } from '@testing-library/react-native'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import { answerWith, serve } from '../../test/fakeServer'
import { openedWith, showScreen } from '../../test/showScreen'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { brivola } from '../texts'
import { MaintenanceModeScreen } from './noticeScreens'
import * as openGate from './openGate'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

test('customers who return to an old notice about maintenance reach their card, even if the server fails', async () => {
  registerResources()
  const close = jest.spyOn(openGate, 'closeModalShowing').mockImplementation()
  const { route, navigation } = openedWith({})
  const store = showScreen(<MaintenanceModeScreen route={route} navigation={{ ...navigation, isFocused: () => true }} />, {
    'tarvik.auth': { reducer, middleware, brivola },
  })
  const returnWhile = (answer: ReturnType<typeof answerWith>) =>
    act(async () => {
      serve({ '/extensions/': answer })
      dev.appState.set('background')
      dev.appState.set('active')
    })
  const settings = { application: { maintenance_mode: { enabled: true } } }
  await act(async () => {
    await fetchNetInfoStatus()
    store.setSettings(settings)
    store.signIn({})
  })
  await returnWhile(answerWith(200, settings))
  expect(close).not.toHaveBeenCalled()
  await returnWhile(answerWith(503))
  expect(close).toHaveBeenCalledTimes(1)
})
