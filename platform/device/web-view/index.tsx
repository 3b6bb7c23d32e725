import { isLookDark } from '@app/device/dialog-look'
import { pageAddress, webAddress } from '@app/device/links'
import { type ReactElement, useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { Navigation, WebViewProps } from './dev'
import { frameRights, noVisits, possibleMoves, readReport, senderOf, withVisit } from './frame'
import { NewTabLine } from './NewTabLine'

export type { Navigation, Page, Rights, Source, WebViewProps } from './dev'

/** Shows a web page in a frame. Headers, `options` and `run` only work on phones. */
export function WebView(props: WebViewProps): ReactElement {
  const { source, isPart, style, testID } = props
  const uri = 'uri' in source ? source.uri : ''
  const address = pageAddress(uri) || undefined
  const { frame, onLoad } = useFrame(props, address)
  const rights = frameRights(source, props.rights)
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        // Browsers only apply the rights when a frame is created, so a change of the rights needs a new frame.
        key={Object.values(rights).join()}
        ref={frame}
        title={testID ?? 'Web'}
        data-testid={testID}
        {...rights}
        onLoad={onLoad}
        // Without `minHeight`, a frame is at least 150 px high.
        style={{ flex: 1, minHeight: 0, width: '100%', border: 0, ...(isLookDark() ? darkFrame : lightFrame) }}
        {...('html' in source ? { srcDoc: source.html } : { src: address })}
      />
      {address && !isPart && <NewTabLine address={webAddress(uri)} />}
    </View>
  )
}

/** Pages without a background of their own expect a white one. */
const lightFrame = { backgroundColor: 'white' }
/**
 * In the dark theme, an empty white frame would dazzle customers while the page loads. With this setting, the browser adds the
 * white background itself, as soon as a light page appears.
 */
const darkFrame = { colorScheme: 'dark' }

function useFrame(props: WebViewProps, address = '') {
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(props)
  latest.current = props
  const state = useRef<Navigation>(null)
  const visits = useRef(noVisits)

  useEffect(() => {
    visits.current = noVisits
    state.current = { url: address, title: '', loading: true, canGoBack: false, canGoForward: false }
    latest.current.onNavigation?.(state.current)
  }, [address])

  const tell = (change: Partial<Navigation>) => {
    if (!state.current) return
    state.current = { ...state.current, ...change }
    latest.current.onNavigation?.(state.current)
  }

  useEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow) return
      const report = readReport(event)
      if (!report) return
      if ('message' in report) latest.current.onMessage?.({ data: report.message, url: senderOf(event) })
      else {
        visits.current = withVisit(visits.current, report.page.url)
        tell({ ...report.page, ...possibleMoves(visits.current) })
      }
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  })

  /** Replaces the page. A new history entry would cost customers one more press of the browser's back button. */
  const show = (url: string) => frame.current?.contentWindow?.location.replace(url)
  const go = (step: number) => {
    const { urls, at } = visits.current
    const url = urls[at + step]
    if (!url) return
    visits.current = { urls, at: at + step }
    show(url)
  }

  useImperativeHandle(props.ref, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    reload: () => {
      if (state.current?.url) show(state.current.url)
    },
    run: () => {},
    post: (message, origin) => {
      // The browser only delivers the message if the page has this origin. Pages without an origin get no messages.
      if (/^https?:/.test(origin)) frame.current?.contentWindow?.postMessage(message, origin)
    },
  }))

  const onLoad = () => {
    // Screen readers say this title when customers enter the frame.
    if (frame.current) frame.current.title = document.title
    tell({ loading: false })
    latest.current.onProgress?.(1)
    latest.current.onLoadEnd?.()
  }
  return { frame, onLoad }
}
