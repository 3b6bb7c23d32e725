import type { Node as YogaNode } from 'yoga-layout/load'

/** What is told while the phone runs: `crash`, `prop`, `request` … and a line about it. */
export type Report = (kind: string, line: string) => void

export interface Dialog {
  title: string
  message?: string
  buttons: { label: string; press(): void }[]
}

export interface PushMessage {
  messageId: string
  data: Record<string, string>
}

export interface Device {
  platform: 'ios' | 'android'
  width: number
  height: number
  /** Pixels of the display for a point of the layout. */
  scale: number
  /** How many times as large as usual the customer wants his letters. */
  letters: number
  insets: { top: number; bottom: number }
  /** Holds what the app writes, and the pictures of this run. */
  folder: string
  /** The pictures that belong to the bundle. */
  assets: string
  /** The app's configuration, as the native project carries it. */
  manifest: Record<string, any>
  locale: string
  scheme: 'light' | 'dark'
  /** The link that starts the app. */
  link?: string
  /** Dark or light signs in the status bar, as the app last asked for. */
  statusBar?: string
  /** The permissions that the customer gave. */
  granted: Set<string>
  /** "deaf": what the app sends arrives, and the answers get lost. */
  connection: 'online' | 'offline' | 'deaf'
  /** Requests that still wait for their answer. */
  requests: number
  /** The client has an account with every service that asks for one. */
  hasAccounts: boolean
  /** The push message that the customer tapped last. */
  message?: { content: PushMessage; isReported: boolean }
  /** The address that the app last handed to the system. */
  opened?: string
  /** The system's dialogs, until somebody answers. */
  dialogs: Dialog[]
  /** An iPhone's own sheet above the app, and when it has disappeared. */
  sheet?: { title: string; goneAt: number }
  /** What the app kept when it ran before: in its storage and in the phone's key chain. */
  stored: Record<string, string>
  secrets: Record<string, string>
}

export type Props = Record<string, any>

export interface Box {
  x: number
  y: number
  width: number
  height: number
  /** From the window's corner, scrolling taken off. */
  pageX: number
  pageY: number
}

/** What all versions of an element have in common: React makes a new node for each change. */
export interface Family {
  tag: number
  view: string
  handle: unknown
  /** What the native side changed by itself: typed text, animated styles. */
  overlay: Props
  /** The version that is shown now. */
  shown?: ShadowNode
  scroll?: { x: number; y: number }
  /** Of pages to swipe through, the one that is shown. */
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
