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

/** `screen` is what the command opens when it is given something to open, `tabs` what it opens of a client without journeys of his own. */
export const journeys: Record<string, Journey> = { firstWeek, classic, drawer, screen, showcase, tabs, webPages }
