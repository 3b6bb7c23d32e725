/*
 * Checks when the screen shows its list and when a message with a retry button, and which gestures
 * call `refresh` and `next`. `show` renders the screen with a hand-made list object, so each case
 * sets the load state directly and doesn't have to load anything.
 */
import { Text } from '@app/kit'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { brivola } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { RemoteDataListScreen } from './RemoteDataListScreen'

const refresh = jest.fn()
const next = jest.fn()
/**
 * A finished load without an error. With this status, `hasNothingToShow` depends on the items
 * alone.
 */
const idle = { isBusy: false, isError: false, isInitialized: true, hasMore: true }
const show = (names: string[], status: Partial<typeof idle> = {}) =>
  render(
    <RemoteDataListScreen
      list={{ items: names.map(name => ({ name })), status: { ...idle, ...status }, refresh, next }}
      renderRow={({ name }) => <Text>{name}</Text>}
    />,
  )

// The cases look for the translated messages, so the texts must be in place before the first
// render.
beforeAll(() => {
  I18n.translations = getTranslationsFromExtensions({ application: { brivola } })
})
// `refresh` and `next` are shared, and without this a call from an earlier case would break the
// exact counts.
beforeEach(() => jest.clearAllMocks())

test.each([
  ['a list that is loading for the first time shows no message', [], { isBusy: true, isInitialized: false }, undefined],
  ['a list that is loading again after a failure shows no message', [], { isBusy: true, isError: true }, undefined],
  ['an empty list shows a message and a retry button', [], {}, 'Nothing here at this moment.'],
  ['a list that could not be loaded shows an error and a retry button', [], { isError: true }, 'Unexpected error occurred.'],
  ['a list that could not be refreshed still shows its rows', ['Opening'], { isError: true }, undefined],
])('%s', (_, names, status, message) => {
  show(names, status)
  for (const name of names) expect(screen.getByText(name)).toBeTruthy()
  expect(Boolean(screen.queryByTestId('emptyState.retry'))).toBe(message !== undefined)
  if (!message) return
  expect(screen.getByText(message)).toBeTruthy()
  fireEvent.press(screen.getByTestId('emptyState.retry'))
  expect(refresh).toHaveBeenCalledTimes(1)
})

test('scrolling to the end loads the next page, and pulling down reloads the list', () => {
  show(['Opening'])
  // `fireEvent` climbs from the text to the nearest parent with an `onEndReached` handler, so the
  // test needn't find the list itself.
  fireEvent(screen.getByText('Opening'), 'endReached')
  expect(next).toHaveBeenCalledTimes(1)
  fireEvent(screen.getByText('Opening'), 'refresh')
  expect(refresh).toHaveBeenCalledTimes(1)
})
