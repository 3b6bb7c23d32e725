import { addControl } from '@app/device/dev'
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

export type Page = {
  goBack(): void
  goForward(): void
  reload(): void
  run(script: string): void
  /** Delivers a record or a text, and only while the page still has `origin`. */
  post(message: unknown, origin: string): void
}

export type Source = { uri: string; headers?: Record<string, string>; method?: string; body?: string } | { html: string }

export type Navigation = { url: string; title: string; loading: boolean; canGoBack: boolean; canGoForward: boolean }

/** What a page may have of the device. */
export type Rights = {
  camera?: boolean
  place?: boolean
  /** Its own storage also where it lies on the app's own host: from there it could reach into the app. */
  storage?: boolean
  /** To be shown as a PDF file: browsers do that only in a frame that can also replace the app. */
  pdf?: boolean
}

export type WebViewProps = {
  source: Source
  /** None unless told, whatever `options` say. */
  rights?: Rights
  /** A part of a screen that makes no sense outside the app: browsers offer no tab for it. */
  isPart?: boolean
  /** Further properties of phones, by the names of `react-native-webview`; those told here win. */
  options?: Record<string, unknown>
  /** `url` is the sender's, on Android and in the browser its origin only. */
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
  /** What the page shown last was given; its handlers may be called. */
  props: WebViewProps | null
  /** The page sends a message. */
  send(message: unknown, origin: string): void
  posted: { message: unknown; origin: string }[]
  /** What was done with the page: "goBack", "reload", or the scripts it ran. */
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
