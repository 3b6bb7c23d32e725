import { Text } from '@app/kit'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { assets, ItemSubtitle, resolveRow } from '../listParts'
import { CompactListLayout } from './CompactListLayout'
import { LargeListLayout } from './LargeListLayout'

const film = { id: 1, name: 'So rösten wir', seconds: 0, video: { thumbnailurl: 'https://cafe.example/1.jpg', empty: '' } }

test.each([
  ['video.thumbnailurl', { uri: film.video.thumbnailurl }],
  [(item: typeof film) => item.video.thumbnailurl, { uri: film.video.thumbnailurl }],
  ['video.empty', assets.noImagePlaceholder],
  ['picture.address.large', assets.noImagePlaceholder],
  [undefined, assets.noImagePlaceholder],
])('a row shows the picture that the image resolver %p finds, or else a placeholder', (imageUrlResolver, expected) => {
  expect(resolveRow(film, { titleResolver: 'name', imageUrlResolver }).imageSource).toEqual(expected)
})

test('a row shows the number 0, and nothing for a missing title', () => {
  const row = resolveRow(film, { titleResolver: 'title', subtitleResolver: 'seconds' })
  expect([row.title, row.subtitle]).toEqual(['', 0])
})

test.each([
  [{ subtitle: 'one', subtitleLeft: 'left', subtitleRight: 'right' }, ['one']],
  [{ subtitleLeft: 'left', subtitleRight: 'right' }, ['left', 'right']],
  [{ subtitleLeft: 'left' }, ['left']],
  [{ subtitleRight: 'right' }, []],
  [{ subtitle: <Text>element</Text> }, ['element']],
])('with the props %j, a row shows the subtitles %j', (subtitles, expected) => {
  render(<ItemSubtitle {...subtitles} />)
  expect(screen.queryAllByText(/./).map(text => text.props.children)).toEqual(expected)
})

describe.each([
  ['compact', CompactListLayout],
  ['large', LargeListLayout],
])('the %s list', (_, Layout) => {
  test('an empty list shows its message with a retry button, but not while it loads', () => {
    const retry = jest.fn()
    const empty = { titleResolver: 'name', emptyStateMessage: 'No films yet', emptyStateAction: retry }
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
    const actions = (item: typeof film) => <Text>{`like ${item.id}`}</Text>
    render(<Layout data={[film]} titleResolver="name" onPress={onPress} renderActions={actions} />)
    fireEvent.press(screen.getByText('So rösten wir'))
    expect(onPress).toHaveBeenCalledWith(film)
    expect(screen.getByText('like 1')).toBeTruthy()
  })
})
