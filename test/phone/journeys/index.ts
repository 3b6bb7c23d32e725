import type { PhoneOptions } from '../runPhone'
import type { Customer } from '../steps'
import { classic } from './classic'
import { drawer } from './drawer'
import { firstWeek } from './firstWeek'
import { screen } from './screen'
import { showcase } from './showcase'
import { tabs } from './tabs'
import { webPages } from './webPages'

export interface Word {
  word: string
  link?: string
}

export interface Journey {
  options: PhoneOptions
  follow(customer: Customer, words: Word[]): Promise<void>
}

/** The command runs `screen` if its arguments name something to open, and `tabs` for all clients except the sample client. */
export const journeys: Record<string, Journey> = { firstWeek, classic, drawer, screen, showcase, tabs, webPages }
