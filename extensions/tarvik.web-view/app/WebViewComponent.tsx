import { platform } from '@app/device/platform'
import { type Page, type Source, WebView } from '@app/device/web-view'
import type { TreeComponentProps } from '@app/framework'
import { memoWithTexts, useTreeDependencies } from '@app/framework'
import { renderPartError } from 'brivola.web-view/app/usePage'
import { useId, useRef, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { webPage } from 'tarvik.vrelmont/app/links/webPage'

interface WebViewComponentProps extends Pick<TreeComponentProps, 'componentMounted'> {
  source?: Source
  id?: string
  testID?: string
  /** Further props for the web view on iOS or Android. */
  platformSpecificProps?: { ios?: object; android?: object }
  style?: StyleProp<ViewStyle>
  [option: string]: unknown
}

/** Makes the page as wide as the screen. By default, phones draw pages as wide as on a desktop. */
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

/** Shows a small web page as part of a configured screen. The page can't talk to the app. */
export const WebViewComponent = memoWithTexts((props: WebViewComponentProps) => {
  const { source, id = '', testID = id, componentMounted, platformSpecificProps, style, ...others } = props
  const view = useRef<Page>(null)
  const hasLoaded = useRef(false)
  const hasFollowedLink = useRef(false)
  const [visit, setVisit] = useState(0)
  const func = () => {
    // Nothing else leads back to the client's page.
    if (hasFollowedLink.current) setVisit(old => old + 1)
    else if (hasLoaded.current) view.current?.reload()
  }
  // The name must be unique, because the screen only keeps one function for each name.
  useTreeDependencies(componentMounted, { name: `reload-webview-component-${useId()}`, func, isWebPage: true })
  if (!source) return null
  const page = 'uri' in source ? webPage(markAsFromSettings({ ...others, url: source.uri })) : undefined
  return (
    // The height is set on this view, because a web view always fills its parent.
    <View style={[{ height: 200, margin: 10 }, style]}>
      <WebView
        key={visit}
        ref={view}
        isPart
        testID={testID}
        source={page ? { ...source, uri: page.address } : source}
        rights={page?.rights}
        options={{ ...options, ...('html' in source && htmlOptions()), ...platformSpecificProps?.[platform.os], ...others }}
        renderError={renderPartError}
        onNavigation={({ canGoBack }) => {
          hasFollowedLink.current = canGoBack
        }}
        onLoadEnd={() => {
          hasLoaded.current = true
        }}
        style={{ flex: 1 }}
      />
    </View>
  )
})
