import { addControl } from '@app/device/dev'
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

export type Page = {
  goBack(): void
  goForward(): void
  reload(): void
  run(script: string): void
  /** Sends a message to the page, but only if the page still has this `origin`. */
  post(message: unknown, origin: string): void
}

export type Source = { uri: string; headers?: Record<string, string>; method?: string; body?: string } | { html: string }

export type Navigation = { url: string; title: string; loading: boolean; canGoBack: boolean; canGoForward: boolean }

/** What a web page in the app may do. */
export type Rights = {
  camera?: boolean
  place?: boolean
  /** Lets a page on the app's own host use local storage. Only for trusted pages: they can then also read the app's data. */
  storage?: boolean
  /**
   * Lets the browser show a PDF file. Only for trusted addresses: this needs an iframe without a sandbox, in which a web page
   * could replace the whole app. If this is false, new tabs that the page opens are sandboxed, too.
   */
  pdf?: boolean
  /** Lets a page open any other app, such as WhatsApp. The pages of other websites that the customer reaches from there can't. */
  apps?: boolean
}

export type WebViewProps = {
  source: Source
  /** By default, a page has no rights. */
  rights?: Rights
  /** True if the page is only useful inside the app. Browsers then don't offer to open it in a new tab. */
  isPart?: boolean
  /** Further props of `react-native-webview`, for phones. They can't override the other props here. */
  options?: Record<string, unknown>
  /** On phones, replaces a page that could not be loaded. `reload` tries again. */
  renderError?(reload: () => void): ReactElement
  /** Called with a message from the page. `url` is the page's address. On Android and in browsers, it is only the origin. */
  onMessage?(event: { data: string; url: string }): void
  onNavigation?(state: Navigation): void
  onProgress?(part: number): void
  onLoadEnd?(): void
  onError?(): void
  onDownload?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
  ref?: Ref<Page>
}

type WebViewControl = {
  /** The props of the page that was shown last. Tests may call its handlers. */
  props: WebViewProps | null
  /** Simulates a message from the page. */
  send(message: unknown, origin: string): void
  posted: { message: unknown; origin: string }[]
  /** What the app has done with the page: "goBack", "reload", or the scripts that it has run. */
  done: string[]
}

declare module '@app/device/dev' {
  interface Dev {
    webView: WebViewControl
  }
}

const control = addControl('webView', () => ({
  props: null,
  posted: [],
  done: [],
  send(message, origin) {
    control.props?.onMessage?.({ data: typeof message === 'string' ? message : JSON.stringify(message), url: origin })
  },
}))

const page: Page = {
  goBack: () => void control.done.push('goBack'),
  goForward: () => void control.done.push('goForward'),
  reload: () => void control.done.push('reload'),
  run: script => void control.done.push(script),
  post: (message, origin) => void control.posted.push({ message, origin }),
}

export function WebView(props: WebViewProps): ReactElement {
  const latest = useRef(props)
  latest.current = props
  useEffect(() => {
    control.props = latest.current
  })
  useImperativeHandle(props.ref, () => page)
  return <View testID={props.testID} style={props.style} />
}
