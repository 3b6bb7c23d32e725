import { useIsFocused } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import { goBack } from 'brivola.navigation/app/routing/container'
import { ModalScreens, openInModal } from 'brivola.navigation/app/routing/stacks'
import { openNavigation, shortcut } from 'brivola.navigation/test/openNavigation'
import { PanGestureHandler } from 'react-native-gesture-handler'
import { withDisabledBackButton } from 'tarvik.vrelmont/app/navigation/withDisabledBackButton'
import { useWayBack } from './useWayBack'

const page = { navigation: { canGoBack: true, url: 'https://dorva.example/menu' }, goBack() {} }
const bar = {}

const pageWith = (settings: any) =>
  function Page({ navigation }: any) {
    useWayBack({ screen: navigation, settings, bar, isFocused: useIsFocused(), page, reopen() {} })
    return null
  }
ModalScreens.registerModalScreens([
  { name: 'Page', component: pageWith({}) },
  { name: 'Page on top', component: pageWith({}) },
  { name: 'Main page', component: pageWith({ mainWebsiteUrl: 'HTTPS://dorva.example/menu' }) },
  { name: 'Maintenance', component: withDisabledBackButton(() => null) },
])

const canSwipeBack = () => screen.UNSAFE_getAllByType(PanGestureHandler).some(({ props }) => props.enabled)
const open =
  (name: string, params = {}) =>
  () =>
    openInModal<string>(name, params)

test("a swipe can't close a web page with a history, nor a screen above it that customers must not leave", async () => {
  jest.useFakeTimers()
  openNavigation([shortcut('client.home.Home')], { 'client.home.Home': () => null })
  const toMaintenance = open('Maintenance', { canGoBack: false })
  for (const step of [open('Page'), open('Page on top'), goBack, toMaintenance, open('Page on top'), goBack]) {
    await act(async () => step())
    // Closed screens disappear when their animation has ended.
    await act(async () => jest.advanceTimersByTime(1000))
    expect(canSwipeBack()).toBe(false)
  }
})

test("a swipe closes the website's main page, even if the client has written its address in another way", async () => {
  openNavigation([shortcut('client.home.Home')], { 'client.home.Home': () => null })
  await act(async () => open('Main page')())
  expect(canSwipeBack()).toBe(true)
})
