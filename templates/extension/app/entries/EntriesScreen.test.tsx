import { fireEvent, screen } from '@testing-library/react-native'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import * as extension from '../..'
import { ext } from '../names'
import EntriesScreen from './EntriesScreen'
import EntryScreen from './EntryScreen'

const answer = { data: [{ type: 'entries', id: 1, attributes: { id: 1, title: 'Hello!', text: 'What next?' } }] }

beforeAll(() => extension.appDidMount())

test("entries that couldn't be loaded appear after a retry", async () => {
  serve({ 'FEATURE-entries': answerWith(500) })
  showScreen(<EntriesScreen />, { [ext()]: extension })
  const tryAgain = await screen.findByTestId('emptyState.retry')

  serve({ 'FEATURE-entries': answerWith(200, answer) })
  fireEvent.press(tryAgain)
  expect(await screen.findByText('Hello!')).toBeVisible()
})

test("a link can open the page of one entry that the list doesn't contain", async () => {
  serve({ 'filter%5Bid%5D=1': answerWith(200, answer), 'FEATURE-entries': answerWith(200, { data: [] }) })
  showScreen(<EntryScreen {...openedWith({ entryId: 1 })} />, { [ext()]: extension })
  expect(await screen.findByText('What next?')).toBeVisible()
})
