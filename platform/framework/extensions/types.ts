import type { Dispatch, State } from '@app/resources'
import type { ComponentType, ReactNode } from 'react'
import type { Middleware, Reducer, Store, StoreEnhancer } from 'redux'

export type ScreenComponent = ComponentType<any> & {
  loginRequired?: boolean
  offlineModeCapable?: boolean
  isPart?: boolean
  /** What a bar calls it where the client's navigation has no name for it. */
  title?(params: Record<string, any>): string
  /** Gets `isFocused`, and is drawn again whenever it comes to the front or leaves it. */
  followsFocus?: boolean
  /** Loads its code, so that nobody waits for it when it is drawn. */
  preload?(): Promise<void>
}

/** What an extension's `index.ts` may export for the framework; everything else is found by others with `getExtension`. */
export interface ExtensionModule {
  screens?: Record<string, ScreenComponent>
  reducer?: Reducer<any, any>
  middleware?: Middleware | Middleware[]
  enhancers?: StoreEnhancer | StoreEnhancer[]
  /** App actions; members that are no functions are skipped. */
  actions?: Record<string, unknown>
  themes?: Record<string, (...args: any[]) => unknown>
  /** Locale → nested texts; those of the languages that few clients offer are loaded when this one does. */
  brivola?: {
    i18n?: {
      translations?: Record<string, object>
      formalTranslations?: () => Promise<Record<string, object>>
      furtherTranslations?: () => Promise<Record<string, object>>
    }
  }
  /** Before anything is drawn: one extension after the other, each waits for the one before. */
  appWillMount?(app: App): unknown
  /** The providers are drawn: all extensions at once. The first screen waits for what they promise. */
  appDidMount?(app: App): unknown
  /** Every `appDidMount` is done: session and settings are there. The first screen is drawn right after. */
  appDidFinishLaunching?(app: App): unknown
  appWillUnmount?(app: App): unknown
  renderProvider?(children: ReactNode): ReactNode
  render?(app: App): ReactNode
  [forOtherExtensions: string]: unknown
}

/** Extension id → module. The order is behaviour: every walk over the extensions follows it. */
export type Registry = Readonly<Record<string, ExtensionModule>>

/** A store whose `dispatch` also takes thunks and resource calls. */
export interface AppStore extends Omit<Store<State>, 'dispatch'> {
  dispatch: Dispatch
}

export interface AppProps {
  /** Given by the native shell, when it names one. */
  appId?: string | number
}

export interface App {
  readonly props: AppProps
  /** Undefined until the store's own hook has run, like the result of `getStore()`. */
  readonly store: AppStore
  getStore(): AppStore
  setStore(store: Store<any>): void
  getExtensions(): Registry
  /** By extension id, a dot and the screen's name. What is only a part of screens is left out. */
  getScreens(): Record<string, ScreenComponent>
  /** By extension id, a dot and the theme's name. */
  getThemes(): Record<string, (...args: any[]) => unknown>
}
