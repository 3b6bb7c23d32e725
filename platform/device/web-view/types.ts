import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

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

export type WebViewProps = {
  source: Source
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
