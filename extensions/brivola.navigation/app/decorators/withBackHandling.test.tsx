import { dev } from '@app/device/dev'
import { act } from '@testing-library/react-native'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { goBack, navigationRef } from '../routing/container'
import { navigateTo } from '../routing/navigate'
import { Decorators } from './Decorators'
import { withBackHandling } from './withBackHandling'

Decorators.registerDecorator(withBackHandling)

test('pressing the back button twice closes the app, but not if the customer has opened a screen in between', async () => {
  jest.useFakeTimers()
  const Screen = () => null
  openNavigation([shortcut('client.home.Home')], { 'client.home.Home': Screen, 'client.home.Details': Screen })
  await act(async () => {})
  const pressBack = () => dev.backButton.press()

  expect(pressBack()).toBe(true)
  await act(async () => navigateTo<string>('client.home.Details'))
  // The navigation library handles this press.
  expect(pressBack()).toBe(false)
  await act(async () => goBack())
  await act(async () => jest.advanceTimersByTime(2000))
  pressBack()
  expect(dev.backButton.exits).toBe(0)
  await act(async () => jest.advanceTimersByTime(2000))
  // The same screen, drawn again.
  await act(async () => navigationRef.setParams({ title: 'Home' }))
  pressBack()
  expect(dev.backButton.exits).toBe(1)
})
