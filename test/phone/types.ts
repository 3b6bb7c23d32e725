import type { Node as YogaNode } from 'yoga-layout/load'

/** Logs an event on the phone. `kind` is for example "crash", "prop" or "request". */
export type Report = (kind: string, line: string) => void

export interface Dialog {
  title: string
  message?: string
  buttons: { label: string; press(): void }[]
  /** Tells the app that Android has closed the dialog without an answer. */
  dismiss?(): void
}

export interface PushMessage {
  messageId: string
  data: Record<string, string>
}

export interface Device {
  platform: 'ios' | 'android'
  /** The size of the app's window. */
  width: number
  height: number
  /** The size of the whole display. With a split screen, the window is smaller. */
  display: { width: number; height: number }
  /** Display pixels per point of the layout. */
  scale: number
  /** The customer's font scale: 2 doubles the size of letters. */
  letters: number
  insets: { top: number; bottom: number }
  /** The folder for the app's files, and for the screenshots of this run. */
  folder: string
  /** The folder with the bundle's pictures. */
  assets: string
  /** The app's configuration, in the form that the native project contains. */
  manifest: Record<string, any>
  locale: string
  scheme: 'light' | 'dark'
  /** The deep link that opened the app, if any. */
  link?: string
  /** The style of the status bar that the app last requested: light or dark. */
  statusBar?: string
  /** Whether the customer sees the app. iPhones report "inactive" while one of the system's questions covers it. */
  state: 'active' | 'inactive' | 'background'
  /** The permissions that the customer has granted. */
  granted: Set<string>
  /** "deaf" means that requests reach the server, but responses are lost. */
  connection: 'online' | 'offline' | 'deaf'
  /** The number of requests in flight. */
  requests: number
  /** The client has accounts for push messages and for sign-in with other services. */
  hasAccounts: boolean
  /** The account that the customer chooses when Google or Facebook asks for one. If it is undefined, they cancel. */
  account?: string
  /** The number of text messages with a code that the customer has received. */
  textMessages: number
  /** The push message that the customer last tapped. */
  message?: { content: PushMessage; isReported: boolean }
  /** The last URL that the app asked the phone to open, for example in the browser. */
  openedUrl?: string
  /** Whether the web view may load the page that the app was last asked about. Undefined until the app has answered. */
  mayLoad?: boolean
  /** The open dialogs of the system. */
  dialogs: Dialog[]
  /** The system's sheet above the app on iPhones, and the time at which its closing animation ends. */
  sheet?: { title: string; closedAt: number }
  /** Data that an earlier run has left in the app's storage. */
  stored: Record<string, string>
  /** Data that an earlier run has left in the phone's keychain. */
  secrets: Record<string, string>
}

export type Props = Record<string, any>

export interface Box {
  x: number
  y: number
  width: number
  height: number
  /** Position in the window, after scrolling. */
  pageX: number
  pageY: number
}

/** Data of an element, shared by all its `ShadowNode`s. */
export interface Family {
  tag: number
  view: string
  handle: unknown
  /** Changes made by the native side, such as typed texts and animated styles. */
  overlay: Props
  /** The version that is currently on the screen. React creates a new `ShadowNode` for each change. */
  shown?: ShadowNode
  scroll?: { x: number; y: number }
  /** The current page of a pager. */
  page?: number
  lastLayout?: string
  changes?: number
}

export interface ShadowNode {
  family: Family
  props: Props
  children: ShadowNode[]
  parent?: ShadowNode
  box?: Box
  yoga?: YogaNode
}
