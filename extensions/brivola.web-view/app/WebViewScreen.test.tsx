import { dev } from '@app/device/dev'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { openNavigation, shortcut } from 'brivola.navigation/test/openNavigation'
import { PanGestureHandler } from 'react-native-gesture-handler'
import { openURL } from './openURL'
import { WebViewWithShareScreen } from './WebViewScreen'

// The package that draws PDF files only works on phones.
jest.mock('./PdfPage', () => ({}))

const canSwipeBack = () => screen.UNSAFE_getAllByType(PanGestureHandler).some(({ props }) => props.enabled)

test('"back" leads to the previous page of a website, and only closes the website on its first page', async () => {
  NavigationStacks.registerNavigationStack({
    name: NAV_APP_SCREENS_STACK,
    screens: [{ name: 'brivola.web-view.WebViewWithShareScreen', component: WebViewWithShareScreen }],
  })
  openNavigation([shortcut('client.home.Home')], { 'client.home.Home': () => null })
  await act(async () => openURL('https://dorva.example/courses'))
  const visit = (page: string, canGoBack: boolean) =>
    act(async () =>
      dev.webView.props?.onNavigation?.({
        url: `https://dorva.example/${page}`,
        title: '',
        loading: false,
        canGoBack,
        canGoForward: false,
      }),
    )
  await visit('courses/book', true)
  expect(canSwipeBack()).toBe(false)
  await act(async () => dev.backButton.press())
  expect(dev.webView.done).toEqual(['goBack'])

  await visit('courses', false)
  expect(canSwipeBack()).toBe(true)
  expect(dev.backButton.press()).toBe(false)

  await act(async () => fireEvent.press(screen.getByTestId('button.header.close')))
  expect(getCurrentRoute()?.name).toBe('client.home.Home')
})
