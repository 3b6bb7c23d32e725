import { backButton } from '@app/device/back-button'
import { dev } from '@app/device/dev'
import { useIsFocused } from '@react-navigation/native'
import { act } from '@testing-library/react-native'
import { useEffect } from 'react'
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
  pressBack()
  expect(dev.backButton.exits).toBe(0)
  // Meanwhile, the closed screen's animation ends, and the app removes the screen.
  await act(async () => jest.advanceTimersByTime(2000))
  // The same screen, drawn again.
  await act(async () => navigationRef.setParams({ title: 'Home' }))
  pressBack()
  expect(dev.backButton.exits).toBe(1)
})

test("after a visit to another tab, the back button first goes back in the first tab's web page", async () => {
  const goBackInPage = jest.fn(() => true)
  function Page() {
    const isFocused = useIsFocused()
    useEffect(() => (isFocused ? backButton.on(goBackInPage) : undefined), [isFocused])
    return null
  }
  openNavigation([shortcut('client.home.Home'), shortcut('client.news.News')], {
    'client.home.Home': Page,
    'client.news.News': () => null,
  })
  await act(async () => navigateTo<string>('client.news.News.client.news.News'))
  await act(async () => navigateTo<string>('client.home.Home.client.home.Home'))
  dev.backButton.press()
  expect(goBackInPage).toHaveBeenCalled()
})

test('if the app starts with another tab than the first one, the back button asks there before it closes the app', async () => {
  dev.backButton.exits = 0
  const screens = { 'client.home.Home': () => null, 'client.news.News': () => null }
  openNavigation(
    Object.keys(screens).map(screen => shortcut(screen)),
    screens,
    {
      settings: { startingScreen: 'client.news.News' },
    },
  )
  expect(dev.backButton.press()).toBe(true)
  expect(dev.backButton.exits).toBe(0)
})
