import { act, fireEvent, screen } from '@testing-library/react-native'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { EventsMap } from './EventsMap'

test('on the map, customers can open each of several events in the same café', async () => {
  const location = { latitude: 48.2, longitude: 16.37 }
  const items = ['Brunch', 'Jazz', 'Reading'].map(name => ({ id: name, name, location }))
  const status = { isBusy: false, isInitialized: true, isError: false, hasMore: false }
  const list = { items, status, refresh: async () => {}, next: async () => {} }
  showScreen(<EventsMap list={list} onPress={() => {}} action={() => {}} />, {})

  const press = (place: string) => act(async () => void fireEvent.press(screen.getByTestId(place)))
  const card = () => screen.queryByTestId(/^event\./)?.props.testID
  await screen.findByRole('button', { name: 'Jazz' })
  // The pins cover each other, and an iPhone may always report the same one.
  for (const shown of ['event.Brunch', 'event.Jazz', 'event.Reading']) {
    await press('map.pin.Jazz')
    expect(card()).toBe(shown)
  }
  await press('map')
  expect(card()).toBeUndefined()
  await press('map.pin.Jazz')
  expect(card()).toBe('event.Brunch')
})
