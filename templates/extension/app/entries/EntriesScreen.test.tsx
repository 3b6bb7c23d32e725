import { fireEvent, screen } from '@testing-library/react-native'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { showScreen } from 'tarvik.auth/test/showScreen'
import * as extension from '../..'
import { ext } from '../names'
import EntriesScreen from './EntriesScreen'

test('entries that could not be loaded are there after another try', async () => {
  extension.appWillMount()
  serve({ 'FEATURE-entries': answerWith(500) })
  showScreen(<EntriesScreen />, { [ext()]: extension })
  const tryAgain = await screen.findByTestId('emptyState.retry')

  serve({ 'FEATURE-entries': answerWith(200, { data: [{ type: 'entries', id: 1, attributes: { id: 1, title: 'Hello!' } }] }) })
  fireEvent.press(tryAgain)
  expect(await screen.findByText('Hello!')).toBeVisible()
})
