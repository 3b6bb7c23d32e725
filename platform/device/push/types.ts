export type RemoteMessage = {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: Record<string, string>
}

type Listen = (listener: (message: RemoteMessage) => void) => () => void

export type Push = {
  permission(): Promise<'authorized' | 'denied' | 'other'>
  isAutoInitEnabled(): boolean
  setAutoInitEnabled(on: boolean): Promise<void>
  /** Names this device to whoever sends messages. Rejects when the service gives none. */
  token(): Promise<string>
  deleteToken(): Promise<void>
  /** Messages that come while the app is in front. */
  onMessage: Listen
  /** Messages tapped while the app ran. */
  onOpened: Listen
  /** The message that was tapped and so started the app. */
  initial(): Promise<RemoteMessage | null>
  /** The number at the app's icon. */
  setBadge(count: number): Promise<void>
}

/** Android's services of its maker, which push messages need; each step answers whether it helped. */
export type PlayServices = {
  state(): Promise<{ status: number; isAvailable: boolean; hasResolution: boolean; isUserResolvableError: boolean }>
  makeAvailable(): Promise<boolean>
  resolve(): Promise<boolean>
  prompt(): Promise<boolean>
}
