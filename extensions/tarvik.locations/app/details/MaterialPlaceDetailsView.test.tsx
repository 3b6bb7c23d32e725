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
