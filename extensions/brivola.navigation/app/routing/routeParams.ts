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

/** What every screen's route may carry. */
interface CommonParams {
  /** The shortcut whose screen this is. */
  shortcut?: Shortcut
  /** The settings that the shortcut gives this screen. */
  screenSettings?: ScreenSettings
  isFirstScreen?: boolean
  isRootScreen?: boolean
  /** One opening of a screen: content screens keep their state under it. */
  screenId?: string
  /** The route that was focused when the navigation started. Of its own predecessor only name and key remain. */
  previousRoute?: Route
  title?: string
  analyticsPayload?: Record<string, unknown>
  onBack?: () => void
  /** False hides the back button and lets Android's ask before the app closes. */
  canGoBack?: boolean
  /** The main navigation's menu stays in reach. */
  hasMenu?: boolean
  /** A step of the configurable login opened it. */
  isLoginFlow?: boolean
  /** Shows the screen to customers who are not signed in, too. */
  ignoreLoginProtection?: boolean
  /** A screen inside a navigator's route, with its own parameters. */
  screen?: string
  params?: RouteParams
  initial?: boolean
  /** Tells two routes of one name apart. */
  key?: string
}

/** Any other member is passed to the screen as it is. */
export interface RouteParams extends CommonParams, AnyProps {}

/** What every screen gets; `Params` are the members of its own in the route. */
export interface ScreenProps<Params extends object = {}> {
  navigation: StackNavigationProp<Record<string, object | undefined>>
  route: { name: string; key: string; params?: Params & CommonParams }
}

export const getRouteParams = <Params extends object>(props?: { route?: { params?: Params } }): Params & CommonParams =>
  props?.route?.params ?? ({} as Params)

/** Every screen by its id. What holds the list of extensions fills this in from outside. */
// biome-ignore lint/suspicious/noEmptyInterface: it is empty here only
export interface Screens {}

/** The screens of one extension, as it names them. */
export type ById<Extension extends string, Named> = {
  [Name in keyof Named & string as `${Extension}.${Name}`]: Named[Name]
}

/** What a screen's route may carry: what its `ScreenProps` say. */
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

/** A new id for one opening of a screen. */
export const nextScreenId = (screen: string) => `${screen}${++lastScreenNumber}`

const secrets = new WeakMap<object, unknown>()

/** Stands in a route for values that must not lie there. */
export interface SecretParam<Value> {
  /** Never there: it only tells what the secret holds. */
  readonly value?: Value
}

/**
 * Passwords, login tokens and the like for the next screen. A route's parameters are handed on to the screen after it, so they
 * get an empty record, and only `readSecret` finds the values that belong to it.
 */
export function asSecret<Value>(value: Value): SecretParam<Value> {
  const secret = {}
  secrets.set(secret, value)
  return secret
}

export const readSecret = <Value>(secret?: SecretParam<Value>) => secret && (secrets.get(secret) as Value | undefined)
