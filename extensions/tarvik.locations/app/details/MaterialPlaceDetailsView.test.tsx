import { Text, View } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import { MaterialPlaceDetailsView } from './MaterialPlaceDetailsView'

test("on iPhones, screen readers skip the list of places while a place's sheet covers it", () => {
  render(
    <View>
      <Text>Café Park</Text>
      <MaterialPlaceDetailsView showInList place={{ id: 1, name: 'Café Ring' }} />
    </View>,
  )
  const isRead = (text: string) => screen.queryByText(text, { includeHiddenElements: false }) !== null
  expect([isRead('Café Park'), isRead('Café Ring')]).toEqual([false, true])
})

test.each([
  ['a position', { location: { coordinates: [16.37, 48.2] as [number, number] } }, 1],
  ['an address', { street: 'Ring 1' }, 1],
  ['neither', undefined, 0],
])("a place's sheet only offers directions that map apps can find: with %s", (_, address, buttons) => {
  render(<MaterialPlaceDetailsView showInList place={{ id: 1, name: 'Café Ring', address }} />)
  expect(screen.queryAllByTestId('placeDetailsView.route')).toHaveLength(buttons)
})
