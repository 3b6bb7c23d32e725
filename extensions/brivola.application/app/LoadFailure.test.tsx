import { dev } from '@app/device/dev'
import { render, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { LoadFailure, MissingPart } from './LoadFailure'
import { en } from './translations/en'

test.each([
  ['says so if the device is offline', false, en.networkErrorMessage],
  ['names an unexpected error if the device is online', true, en.unexpectedErrorMessage],
])('a page that failed to load %s', (_, isConnected, message) => {
  I18n.translations = { en: { brivola: { application: en } } }
  I18n.locale = 'en'
  dev.reset()
  dev.network.set({ isConnected })
  render(<LoadFailure />)
  expect(screen.getByText(message)).toBeTruthy()
})

test('a part of a screen shows no error before its data has been requested', () => {
  render(<MissingPart data={[]} tryAgain={() => undefined} />)
  expect(screen.queryByTestId('emptyState.retry')).toBeNull()
})
