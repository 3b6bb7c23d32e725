import type { Customer } from '../steps'
import { main } from './main'
import { screen } from './screen'

export type Journey = (customer: Customer, words: string[]) => Promise<void>

export const journeys: Record<string, Journey> = { main, screen }
