import type { PhoneOptions } from '../runPhone'
import type { Customer } from '../steps'
import { classic } from './classic'
import { drawer } from './drawer'
import { firstWeek } from './firstWeek'
import { screen } from './screen'
import { showcase } from './showcase'
import { tabs } from './tabs'
import { webPages } from './webPages'

/**
 * Something to do in the app, as typed on the command line: usually the text of an element to press. If `text` names a screen,
 * `link` opens that screen.
 */
export interface Action {
  text: string
  link?: string
}

export interface Journey {
  options: PhoneOptions
  follow(customer: Customer, actions: Action[]): Promise<void>
}

/**
 * Tests that use the app like a customer. `npm run phone` runs `screen` if its arguments name something to open. Otherwise it runs
 * `firstWeek`, or `tabs` for clients other than the sample client.
 */
export const journeys: Record<string, Journey> = { firstWeek, classic, drawer, screen, showcase, tabs, webPages }
