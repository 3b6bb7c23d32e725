import { platform } from '@app/device/platform'
import { type Page, type Source, WebView } from '@app/device/web-view'
import { memo, useEffect, useRef } from 'react'

interface WebViewComponentProps {
  source: Source
  id?: string
  testID?: string
  /** Tells the configured screen how this part is refreshed. */
  componentMounted?: (hasContent: boolean, refreshers: Record<string, () => void>) => void
  /** Further properties of the web view on one kind of phone. */
  platformSpecificProps?: { ios?: object; android?: object }
  style?: object
  [option: string]: unknown
}

/** Small texts of a client have no head, and would be drawn as wide as on a desktop. */
const fitToWidth = `(function () {
  var head = document.head || document.documentElement.appendChild(document.createElement('head'))
  var meta = document.createElement('meta')
  meta.name = 'viewport'
  meta.content = 'width=device-width, initial-scale=1.0, user-scalable=no'
  head.appendChild(meta)
})(); true`

const htmlOptions = () =>
  platform.os === 'ios' ? { injectedJavaScriptBeforeContentLoaded: fitToWidth } : { scalesPageToFit: false }

const options = {
  startInLoadingState: true,
  scrollEnabled: false,
  mediaPlaybackRequiresUserAction: false,
  javaScriptCanOpenWindowsAutomatically: false,
  setBuiltInZoomControls: false,
  showsHorizontalScrollIndicator: false,
  showsVerticalScrollIndicator: false,
  overScrollMode: 'never',
  bounces: false,
  webviewDebuggingEnabled: false,
}

/** A small web page as a part of a configured screen. It can't talk to the app. */
export const WebViewComponent = memo((props: WebViewComponentProps) => {
  const { source, id = '', testID = id, componentMounted, platformSpecificProps, style, ...others } = props
  const page = useRef<Page>(null)
  const hasLoaded = useRef(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: registered once; the page is looked up at each refresh
  useEffect(() => {
    componentMounted?.(true, { [`reload-webview-component-${id}`]: () => hasLoaded.current && page.current?.reload() })
  }, [])
  return (
    <WebView
      ref={page}
      testID={testID}
      source={source}
      options={{ ...options, ...('html' in source && htmlOptions()), ...platformSpecificProps?.[platform.os], ...others }}
      onLoadEnd={() => {
        hasLoaded.current = true
      }}
      style={{ height: 200, margin: 10, ...style }}
    />
  )
})
