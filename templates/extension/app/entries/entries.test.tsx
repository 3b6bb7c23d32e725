import { dev } from '@app/device/dev'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import * as extension from '../..'
import { ext } from '../names'
import EntryDetailsScreen from './EntryDetailsScreen'
import EntryFormScreen from './EntryFormScreen'
import EntryListScreen from './EntryListScreen'
import { EntryTile } from './EntryTile'

const entry = { id: '1', title: 'Hello!', text: 'What next?' }
const list = { data: [{ type: 'entries', id: '1', attributes: entry }] }

beforeAll(() => extension.appDidMount())
beforeEach(() => dev.reset())

test("entries that couldn't be loaded appear after a retry", async () => {
  serve({ entries: answerWith(500) })
  showScreen(<EntryListScreen />, { [ext()]: extension })
  const tryAgain = await screen.findByTestId('emptyState.retry')

  serve({ entries: answerWith(200, list) })
  fireEvent.press(tryAgain)
  expect(await screen.findByText('Hello!')).toBeVisible()
})

test('the tile reloads when the customer returns to the app', async () => {
  serve({ entries: answerWith(200, list) })
  showScreen(<EntryTile />, { [ext()]: extension })
  act(() => {
    dev.appState.set('background')
    dev.appState.set('active')
  })
  expect(await screen.findByText('Hello!')).toBeVisible()
})

test("a link can open the page of one entry that the list doesn't contain", async () => {
  serve({ 'entries/1': answerWith(200, entry) })
  showScreen(<EntryDetailsScreen {...openedWith({ entryId: '1' })} />, { [ext()]: extension })
  expect(await screen.findByText('What next?')).toBeVisible()
})

test("if the page of one entry can't be reloaded, it shows what the list contains, and not the response of the last visit", async () => {
  serve({ 'entries/1': answerWith(200, { ...entry, text: 'Old' }) })
  const page = <EntryDetailsScreen {...openedWith({ entryId: '1' })} />
  showScreen(page, { [ext()]: extension })
  expect(await screen.findByText('Old')).toBeVisible()
  screen.unmount()
  // The response is forgotten after a moment.
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))

  serve({ 'entries/1': answerWith(500), entries: answerWith(200, list) })
  showScreen(
    <>
      <EntryListScreen />
      {page}
    </>,
    { [ext()]: extension },
  )
  expect(await screen.findByText('What next?')).toBeVisible()
})

test('if the response to saving was lost, the reopened form is empty as soon as it knows that the entry has arrived', async () => {
  serve({ entries: () => Promise.reject(new Error('The connection was lost')) })
  const form = <EntryFormScreen {...openedWith({})} />
  showScreen(form, { [ext()]: extension })
  fireEvent.changeText(screen.getByTestId('entry.title'), 'Monday')
  fireEvent.press(screen.getByTestId('entry.save'))
  await waitFor(() => expect(dev.alert.shown?.message).toContain('may have arrived'))
  screen.unmount()

  // The form can't find out yet whether the entry has arrived.
  const fetch = serve({ entries: answerWith(503) })
  showScreen(form, { [ext()]: extension })
  await waitFor(() => expect(fetch).toHaveBeenCalled())
  expect(screen.getByTestId('entry.title').props.value).toBe('Monday')
  screen.unmount()

  serve({ entries: answerWith(200, { title: 'Monday' }) })
  showScreen(form, { [ext()]: extension })
  await waitFor(() => expect(screen.getByTestId('entry.title').props.value).toBe(''))
})

test('a customer whose entry could not be saved keeps the text. The next attempt adds no second entry, and another text replaces none', async () => {
  const fetch = serve({ entries: answerWith(500) })
  showScreen(<EntryFormScreen {...openedWith({})} />, { [ext()]: extension })
  fireEvent.changeText(screen.getByTestId('entry.title'), 'Hello!')
  for (const _ of ['first attempt', 'second attempt']) {
    fireEvent.press(screen.getByTestId('entry.save'))
    await waitFor(() => expect(dev.alert.shown?.title).toBe('Not saved'))
    act(() => dev.alert.press('OK'))
  }
  expect(screen.getByTestId('entry.title').props.value).toBe('Hello!')
  const addresses = () => new Set(fetch.mock.calls.map(([address]) => address)).size
  expect(addresses()).toBe(1)
  fireEvent.changeText(screen.getByTestId('entry.title'), 'Goodbye!')
  fireEvent.press(screen.getByTestId('entry.save'))
  await waitFor(() => expect(addresses()).toBe(2))
})

test('if the response to a removal is lost, customers read that the entry may be gone', async () => {
  serve({ 'entries/1': answerWith(200, entry) })
  showScreen(<EntryDetailsScreen {...openedWith({ entryId: '1' })} />, { [ext()]: extension })
  fireEvent.press(await screen.findByTestId('entry.remove'))
  serve({ 'entries/1': () => Promise.reject(new Error('The connection was lost')) })
  act(() => dev.alert.press('Remove'))
  await waitFor(() => expect(dev.alert.shown?.message).toContain('may have been removed'))
})
