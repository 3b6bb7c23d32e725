/*
 * Gathers the functions that add routes into two lists, one for the maker's API and one for all
 * other hosts.
 */
import type { App } from '../asking'
import type { World } from '../world'
import { clientSettings } from './clientSettings'
import { configuration } from './configuration'
import { content } from './content'
import { controls } from './controls'
import { forms } from './forms'
import { inbox } from './inbox'
import { loginMethods } from './loginMethods'
import { media } from './media'
import { outside } from './outside'
import { places } from './places'
import { points } from './points'
import { profile } from './profile'
import { receipts } from './receipts'
import { rewards } from './rewards'
import { session } from './session'
import { signIn } from './signIn'
import { social } from './social'
import { uploads } from './uploads'

/**
 * Routes are added synchronously and nothing is returned, so a list can be run through in a plain
 * loop.
 */
type Route = (app: App, world: World) => void

/**
 * Hono tries handlers in the order they were registered, so position matters wherever two paths
 * overlap.
 */
export const apiRoutes: Route[] = [
  signIn,
  loginMethods,
  session,
  profile,
  clientSettings,
  configuration,
  points,
  rewards,
  receipts,
  forms,
  inbox,
  places,
  content,
  social,
  uploads,
  media,
  controls,
]

export const outsideRoutes: Route[] = [outside]
