import { dev } from '@app/device/dev'
import { act, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { WebViewComponent } from './WebViewComponent'

startStore()

test("refreshing the screen reloads the page, but doesn't interrupt its first load", () => {
  const componentMounted = jest.fn()
  render(<WebViewComponent source={{ uri: 'https://dorva.example' }} componentMounted={componentMounted} />)
  const [isMounted, [dependency]] = componentMounted.mock.calls[0]
  expect(isMounted).toBe(true)
  dependency.func()
  expect(dev.webView.done).toEqual([])
  dev.webView.props!.onLoadEnd!()
  dependency.func()
  expect(dev.webView.done).toEqual(['reload'])
})

test("if the customer has followed a link in the page, refreshing the screen returns to the client's page", () => {
  const componentMounted = jest.fn()
  render(<WebViewComponent testID="page" source={{ uri: 'https://dorva.example' }} componentMounted={componentMounted} />)
  const [, [dependency]] = componentMounted.mock.calls[0]
  const former = screen.getByTestId('page')
  dev.webView.props!.onNavigation!({ url: 'https://b.example', title: '', loading: false, canGoBack: true, canGoForward: false })
  act(() => dependency.func())
  expect(screen.getByTestId('page')).not.toBe(former)
})

test('refreshing the screen reloads each of its pages', () => {
  const mounted = jest.fn()
  const pages = ['menu', 'events'].map(page => (
    <WebViewComponent key={page} source={{ uri: `https://dorva.example/${page}` }} componentMounted={mounted} />
  ))
  render(<View>{pages}</View>)
  // The screen keeps one function for each name.
  expect(new Set(mounted.mock.calls.map(([, [{ name }]]) => name)).size).toBe(pages.length)
})

test('a page opens even if the client has left out "https://" in its address', () => {
  render(<WebViewComponent source={{ uri: 'dorva.example/menu' }} />)
  expect(dev.webView.props!.source).toEqual({ uri: 'https://dorva.example/menu' })
})
