import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { Page, WebViewProps } from './types'

export type { Navigation, Page, Source, WebViewProps } from './types'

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
