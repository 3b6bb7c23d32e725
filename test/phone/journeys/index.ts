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
 * An action from the command line. `text` is usually the text of an element to press. If it is the name of a screen, `link` opens
 * that screen.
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
 * Tests that use the app like a customer. `npm run phone` runs `firstWeek` for the sample client, and `tabs` for all others. With
 * the name of a screen, it runs `screen`.
 */
export const journeys: Record<string, Journey> = { firstWeek, classic, drawer, screen, showcase, tabs, webPages }
