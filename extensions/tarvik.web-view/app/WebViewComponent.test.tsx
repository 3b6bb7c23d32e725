import { dev } from '@app/device/dev'
import { render } from '@testing-library/react-native'
import { startStore } from 'tarvik.auth/test/startStore'
import { WebViewComponent } from './WebViewComponent'

startStore()

test("refreshing the screen reloads the page, but doesn't interrupt its first load", () => {
  const componentMounted = jest.fn()
  render(<WebViewComponent id="news" source={{ uri: 'https://dorva.example' }} componentMounted={componentMounted} />)
  const [isMounted, [dependency]] = componentMounted.mock.calls[0]
  expect([isMounted, dependency.name]).toEqual([true, 'reload-webview-component-news'])
  dependency.func()
  expect(dev.webView.done).toEqual([])
  dev.webView.props!.onLoadEnd!()
  dependency.func()
  expect(dev.webView.done).toEqual(['reload'])
})
