/*
 * Tests the path from an item to a drawn row: `resolveRow` finds the values, `ItemSubtitle`
 * chooses which subtitles to draw, and the layouts handle empty lists, touches and actions. The
 * layout tests run once for each layout, so both must keep the same behaviour.
 */
import { Text } from '@app/kit'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { assets, ItemSubtitle, resolveRow } from '../listParts'
import { CompactListLayout } from './CompactListLayout'
import { LargeListLayout } from './LargeListLayout'

/**
 * The 0 and the empty string matter: neither is null or undefined, so `??` in `resolveProp` keeps
 * them.
 */
const film = { id: 1, name: 'So rösten wir', seconds: 0, video: { thumbnailurl: 'https://cafe.example/1.jpg', empty: '' } }

// The placeholder is reached in different ways. For 'video.empty', `resolveProp` returns '' and
// `imageSource` turns it down. For 'picture.address.large', `film.picture` is undefined, and `?.`
// carries that through the other two names instead of throwing.
test.each([
  ['a list can name the property that contains the picture', 'video.thumbnailurl', { uri: film.video.thumbnailurl }],
  [
    "a function can return the URL of an item's picture",
    (item: typeof film) => item.video.thumbnailurl,
    { uri: film.video.thumbnailurl },
  ],
  ['a row shows a placeholder if the address of its picture is empty', 'video.empty', assets.noImagePlaceholder],
  ['a row shows a placeholder if the item has no picture', 'picture.address.large', assets.noImagePlaceholder],
  ["a row shows a placeholder if the list doesn't say where to find the picture", undefined, assets.noImagePlaceholder],
])('%s', (_, imageUrlResolver, expected) => {
  expect(resolveRow(film, { titleResolver: 'name', imageUrlResolver }).imageSource).toEqual(expected)
})

test("a row's subtitle can be the number 0, and a missing title stays empty", () => {
  // `seconds` is 0, and `0 ?? ''` stays 0, where `||` would give ''. The film has no `title`, so
  // undefined becomes ''.
  const row = resolveRow(film, { titleResolver: 'title', subtitleResolver: 'seconds' })
  expect([row.title, row.subtitle]).toEqual(['', 0])
})

test.each([
  [
    'a subtitle for the whole line replaces the left and right subtitles',
    { subtitle: 'one', subtitleLeft: 'left', subtitleRight: 'right' },
    ['one'],
  ],
  ['a row shows its left and right subtitles', { subtitleLeft: 'left', subtitleRight: 'right' }, ['left', 'right']],
  ['a row can have a left subtitle without a right one', { subtitleLeft: 'left' }, ['left']],
  ["a row's right subtitle is hidden if the left subtitle is missing", { subtitleRight: 'right' }, []],
  ['a subtitle can be an element instead of a text', { subtitle: <Text>element</Text> }, ['element']],
])('%s', (_, subtitles, expected) => {
  render(<ItemSubtitle {...subtitles} />)
  // `/./` matches texts with at least one character, so an empty array means that no subtitle was
  // drawn.
  expect(screen.queryAllByText(/./).map(text => text.props.children)).toEqual(expected)
})

describe.each([
  ['compact', CompactListLayout],
  ['large', LargeListLayout],
])('the %s list', (_, Layout) => {
  test('an empty list shows its message with a retry button, but not while it loads', () => {
    const retry = jest.fn()
    const empty = { titleResolver: 'name', emptyStateMessage: 'No films yet', emptyStateAction: retry }
    // There is no `data` yet, so `loading` alone must hold the message back.
    const { rerender } = render(<Layout {...empty} loading />)
    expect(screen.queryByText('No films yet')).toBeNull()
    rerender(<Layout {...empty} data={[]} />)
    expect(screen.getByText('No films yet')).toBeTruthy()
    fireEvent.press(screen.getByTestId('emptyState.retry'))
    expect(retry).toHaveBeenCalled()
    rerender(<Layout {...empty} data={[film]} />)
    expect(screen.queryByText('No films yet')).toBeNull()
  })

  test('`onPress` and `renderActions` get the whole item', () => {
    const onPress = jest.fn()
    // Reads `id`, which no resolver names, so 'like 1' shows that the item itself was passed on.
    const actions = (item: typeof film) => <Text>{`like ${item.id}`}</Text>
    render(<Layout data={[film]} titleResolver="name" onPress={onPress} renderActions={actions} />)
    fireEvent.press(screen.getByText('So rösten wir'))
    expect(onPress).toHaveBeenCalledWith(film)
    expect(screen.getByText('like 1')).toBeTruthy()
  })
})
