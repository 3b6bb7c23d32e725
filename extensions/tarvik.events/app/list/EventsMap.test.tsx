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
  await press('map.pin.1')
  expect(card()).toBe('event.Jazz')
  // The pins cover each other, so that a customer presses the selected one again.
  await press('map.pin.1')
  expect(card()).toBe('event.Reading')
  await press('map.pin.2')
  expect(card()).toBe('event.Brunch')
  await press('map')
  expect(card()).toBeUndefined()
  await press('map.pin.0')
  expect(card()).toBe('event.Brunch')
})
