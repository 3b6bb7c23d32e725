import type { Dispatch, State } from '@app/resources'
import type { ComponentType, ReactNode } from 'react'
import type { Middleware, Reducer, Store, StoreEnhancer } from 'redux'

export type ScreenComponent = ComponentType<any> & {
  loginRequired?: boolean
  offlineModeCapable?: boolean
  isPart?: boolean
  /** Returns the title for the navigation bar. Only used if the client's navigation defines none. */
  title?(params: Record<string, any>): string
  /** If true, the screen gets the prop `isFocused`, and renders again when another screen covers it or the customer returns. */
  followsFocus?: boolean
  /** Loads the screen's code before the screen is opened. */
  preload?(): Promise<void>
}

/** The exports of an extension's `index.ts` that the framework uses. Extensions read each other's exports with `getExtension`. */
export interface ExtensionModule {
  screens?: Record<string, ScreenComponent>
  reducer?: Reducer<any, any>
  middleware?: Middleware | Middleware[]
  enhancers?: StoreEnhancer | StoreEnhancer[]
  /** Functions that create Redux actions. Members that aren't functions are ignored. */
  actions?: Record<string, unknown>
  themes?: Record<string, (...args: any[]) => unknown>
  /**
   * Translations by language, as nested objects. `furtherTranslations` contains languages that few clients offer. It is
   * only loaded if this client offers one of them.
   */
  brivola?: {
    i18n?: {
      translations?: Record<string, object>
      formalTranslations?: () => Promise<Record<string, object>>
      furtherTranslations?: () => Promise<Record<string, object>>
    }
  }
  /** Runs before anything is rendered. The next extension's hook waits until this one has ended. */
  appWillMount?(app: App): unknown
  /** Runs after the providers have mounted, at the same time for all extensions. The first screen waits for these hooks. */
  appDidMount?(app: App): unknown
  /**
   * Runs when `appDidMount` of all extensions has ended, just before the first screen appears. Session and settings are loaded by
   * then.
   */
  appDidFinishLaunching?(app: App): unknown
  appWillUnmount?(app: App): unknown
  renderProvider?(children: ReactNode): ReactNode
  render?(app: App): ReactNode
  [forOtherExtensions: string]: unknown
}

/** The extensions of this build by id. Hooks, providers and middleware with the same priority run in this order. */
export type Registry = Readonly<Record<string, ExtensionModule>>

/** A store whose `dispatch` also accepts thunks and resource calls. */
export interface AppStore extends Omit<Store<State>, 'dispatch'> {
  dispatch: Dispatch
}

export interface AppProps {
  /** The app's id, if the native project passes it to the root component. */
  appId?: string | number
}

export interface App {
  readonly props: AppProps
  /** Undefined until `brivola.redux` has created the store. */
  readonly store: AppStore
  getStore(): AppStore
  setStore(store: Store<any>): void
  getExtensions(): Registry
  /**
   * Returns all screens by name, such as "tarvik.loyalty.RewardsScreen". Components that are only parts of screens are left out.
   */
  getScreens(): Record<string, ScreenComponent>
  /** Returns all themes by name. A theme's name starts with the id of its extension and a dot. */
  getThemes(): Record<string, (...args: any[]) => unknown>
}
