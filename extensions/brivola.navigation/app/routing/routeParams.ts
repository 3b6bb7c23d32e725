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
  /** Identifies one opening of a screen. Content screens store their state under it. */
  screenId?: string
  /** The route from which this one was opened. Of its own predecessor it keeps only name and key. */
  previousRoute?: Route
  title?: string
  analyticsPayload?: Record<string, unknown>
  onBack?: () => void
  /** With false there is no back button, and Android's asks before it closes the app. */
  canGoBack?: boolean
  /** Keeps the main navigation's menu visible. */
  hasMenu?: boolean
  /** Set by the configurable login for screens that one of its steps opens. */
  isLoginFlow?: boolean
  /** Shows the screen also to customers who are not signed in. */
  ignoreLoginProtection?: boolean
  /** A screen inside the route's navigator. `params` are its parameters. */
  screen?: string
  params?: RouteParams
  initial?: boolean
  /** Distinguishes routes of the same name. */
  key?: string
}

/** Any other parameter is passed to the screen unchanged. */
export interface RouteParams extends CommonParams, AnyProps {}

/** Props of every screen. `Params` are the screen's own route parameters. */
export interface ScreenProps<Params extends object = {}> {
  navigation: StackNavigationProp<Record<string, object | undefined>>
  route: { name: string; key: string; params?: Params & CommonParams }
}

export const getRouteParams = <Params extends object>(props?: { route?: { params?: Params } }): Params & CommonParams =>
  props?.route?.params ?? ({} as Params)

/** All screens by id. `extensions/screens.ts` fills this in. */
// biome-ignore lint/suspicious/noEmptyInterface: other modules add its members
export interface Screens {}

/** Prefixes the names of an extension's screens with its id. */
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

/**
 * Makes an id that no screen has a compile error. `{} extends Record<Id, 1>` is true for `string` and false for literals, so ids that are
 * known only while the app runs, such as those of links, still compile.
 */
export type ScreenId<Id extends string> = Id extends keyof Screens ? Id : {} extends Record<Id, 1> ? Id : `no screen: ${Id}`

type Given<Id> = {} extends ParamsOf<Id> ? [params?: ParamsOf<Id>] : [params: ParamsOf<Id>]

export type Open = <const Id extends string>(screenId: ScreenId<Id>, ...params: Given<Id>) => void

let lastScreenNumber = 0

/** Returns a new id for one opening of a screen. */
export const nextScreenId = (screen: string) => `${screen}${++lastScreenNumber}`

const secrets = new WeakMap<object, unknown>()

/** Stands in a route for values that must not be visible there. */
export interface SecretParam<Value> {
  /** Never set. It only gives the type of the hidden value. */
  readonly value?: Value
}

/**
 * Hides passwords, login tokens and the like in a route's parameters, since these are also passed on to the screen after the next.
 * The route gets an empty record, and only `readSecret` finds the value that belongs to it.
 */
export function asSecret<Value>(value: Value): SecretParam<Value> {
  const secret = {}
  secrets.set(secret, value)
  return secret
}

export const readSecret = <Value>(secret?: SecretParam<Value>) => secret && (secrets.get(secret) as Value | undefined)
