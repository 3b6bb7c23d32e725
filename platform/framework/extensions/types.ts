import type { Dispatch, State } from '@app/resources'
import type { ComponentType, ReactNode } from 'react'
import type { Middleware, Reducer, Store, StoreEnhancer } from 'redux'

export type ScreenComponent = ComponentType<any> & {
  loginRequired?: boolean
  offlineModeCapable?: boolean
  isPart?: boolean
  /** The screen's title in the navigation bar, if the client's navigation has none. */
  title?(params: Record<string, any>): string
  /** Passes `isFocused` to the screen, which is rendered again when it gains or loses focus. */
  followsFocus?: boolean
  /** Loads the screen's code in advance. */
  preload?(): Promise<void>
}

/** The exports of an extension's `index.ts` that the framework uses. Other exports can be read with `getExtension`. */
export interface ExtensionModule {
  screens?: Record<string, ScreenComponent>
  reducer?: Reducer<any, any>
  middleware?: Middleware | Middleware[]
  enhancers?: StoreEnhancer | StoreEnhancer[]
  /** Redux actions. Members that aren't functions are ignored. */
  actions?: Record<string, unknown>
  themes?: Record<string, (...args: any[]) => unknown>
  /**
   * Nested texts by locale. `furtherTranslations` holds languages that few clients offer, and is only loaded if this client does.
   */
  brivola?: {
    i18n?: {
      translations?: Record<string, object>
      formalTranslations?: () => Promise<Record<string, object>>
      furtherTranslations?: () => Promise<Record<string, object>>
    }
  }
  /** Runs before anything is rendered. Extensions run one after another. */
  appWillMount?(app: App): unknown
  /** Runs when the providers are mounted. All extensions run at once, and the first screen waits for all of them. */
  appDidMount?(app: App): unknown
  /**
   * Runs when every `appDidMount` has ended, so that session and settings are loaded. The first screen is rendered right after.
   */
  appDidFinishLaunching?(app: App): unknown
  appWillUnmount?(app: App): unknown
  renderProvider?(children: ReactNode): ReactNode
  render?(app: App): ReactNode
  [forOtherExtensions: string]: unknown
}

/** Extension modules by id. Their order matters: it is the order of hooks, providers and middleware with the same place. */
export type Registry = Readonly<Record<string, ExtensionModule>>

/** A store whose `dispatch` also accepts thunks and resource calls. */
export interface AppStore extends Omit<Store<State>, 'dispatch'> {
  dispatch: Dispatch
}

export interface AppProps {
  /** Set by the native app, if it has one. */
  appId?: string | number
}

export interface App {
  readonly props: AppProps
  /** Undefined until `brivola.redux` has created the store. */
  readonly store: AppStore
  getStore(): AppStore
  setStore(store: Store<any>): void
  getExtensions(): Registry
  /** Returns all screens by name, such as "tarvik.loyalty.RewardsScreen". Excludes parts of screens. */
  getScreens(): Record<string, ScreenComponent>
  /** Returns all themes by extension id and name, joined by a dot. */
  getThemes(): Record<string, (...args: any[]) => unknown>
}
