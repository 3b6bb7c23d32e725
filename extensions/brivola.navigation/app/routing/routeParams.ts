import type { AnyProps } from '@app/kit'
import type { ScreenSettings } from '@app/settings/configuration'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ComponentType } from 'react'

export interface Route {
  name: string
  key: string
  params?: RouteParams
}

/** Parameters that any screen's route may contain. */
interface CommonParams {
  /** The shortcut to which this screen belongs. */
  shortcut?: Shortcut
  /** The shortcut's settings for this screen. */
  screenSettings?: ScreenSettings
  isFirstScreen?: boolean
  isRootScreen?: boolean
  /** An id for this screen in this stack. The store keeps the screen's state, such as a chosen filter, under this id. */
  screenId?: string
  /** The route that opened this one. Its `previousRoute` only has a name and a key. */
  previousRoute?: Route
  title?: string
  analyticsPayload?: Record<string, unknown>
  onBack?: () => void
  /** If false, the screen has no back button, and Android's back button asks before it closes the app. */
  canGoBack?: boolean
  /** Shows "×" instead of an arrow. On a website, an arrow seems to lead to the website's previous page. */
  hasCloseButton?: boolean
  /** Keeps the tab bar or drawer of the main navigation visible. */
  hasMenu?: boolean
  /** Set for screens that a step of the configurable login opens. */
  isLoginFlow?: boolean
  /** Shows the screen even to customers who are not signed in. */
  ignoreLoginProtection?: boolean
  /** The screen to open inside the route's own navigator. `params` are its parameters. */
  screen?: string
  params?: RouteParams
  initial?: boolean
  /** Opens a tab or drawer entry in the menu itself, even if the current folder contains the same entry. */
  isMenuEntry?: boolean
  /** Distinguishes several open routes of the same name. */
  key?: string
}

/** The common route parameters, and the screen's own. */
export interface RouteParams extends CommonParams, AnyProps {}

/** Props of every screen. `Params` are the screen's own route parameters. */
export interface ScreenProps<Params extends object = {}> {
  navigation: StackNavigationProp<Record<string, object | undefined>>
  route: { name: string; key: string; params?: Params & CommonParams }
}

export const getRouteParams = <Params extends object>(props?: { route?: { params?: Params } }): Params & CommonParams =>
  props?.route?.params ?? ({} as Params)

/** All screens by id. `extensions/screens.ts` fills this in. */
// biome-ignore lint/suspicious/noEmptyInterface: `extensions/screens.ts` adds its members
export interface Screens {}

/** Adds the extension's id to the names of its screens. */
export type ById<Extension extends string, Named> = {
  [Name in keyof Named & string as `${Extension}.${Name}`]: Named[Name]
}

/** The route parameters that a screen's `ScreenProps` declare. */
export type ParamsOf<Id> = Id extends keyof Screens
  ? Screens[Id] extends ComponentType<infer Props>
    ? Required<Props> extends { route: { params?: infer Params extends object } }
      ? Params
      : CommonParams
    : never
  : RouteParams

/** Makes unknown screen ids a compile error. Ids that are only known at run time, such as those in links, are allowed. */
export type ScreenId<Id extends string> = Id extends keyof Screens ? Id : {} extends Record<Id, 1> ? Id : `no screen: ${Id}`

type Given<Id> = {} extends ParamsOf<Id> ? [params?: ParamsOf<Id>] : [params: ParamsOf<Id>]

export type Open = <const Id extends string>(screenId: ScreenId<Id>, ...params: Given<Id>) => void

let lastScreenNumber = 0

/** Returns a new id with each call. */
export const nextScreenId = (screen: string) => `${screen}${++lastScreenNumber}`

const secrets = new WeakMap<object, unknown>()

/** A placeholder for values that must not be visible in a route's parameters. */
export interface SecretParam<Value> {
  /** Never set. It only tells TypeScript the type of the hidden value. */
  readonly value?: Value
}

/**
 * Keeps a secret, such as a password, out of a route's parameters. The route gets an empty object, and `readSecret` turns that
 * into the secret.
 */
export function asSecret<Value>(value: Value): SecretParam<Value> {
  const secret = {}
  secrets.set(secret, value)
  return secret
}

export const readSecret = <Value>(secret?: SecretParam<Value>) => secret && (secrets.get(secret) as Value | undefined)
