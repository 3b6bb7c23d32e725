import type { PhoneOptions } from '../runPhone'
import type { Customer } from '../steps'
import { classic } from './classic'
import { drawer } from './drawer'
import { firstWeek } from './firstWeek'
import { screen } from './screen'
import { showcase } from './showcase'
import { tabs } from './tabs'
import { webPages } from './webPages'

/** An action from the command line. Opens the `link` if there is one. Otherwise, `text` says what to press or type. */
export interface Action {
  text: string
  link?: string
}

export interface Journey {
  options: PhoneOptions
  follow(customer: Customer, actions: Action[]): Promise<void>
}

/** Tests that use the app like a customer. */
export const journeys: Record<string, Journey> = { firstWeek, classic, drawer, screen, showcase, tabs, webPages }
