import { scopedVariables } from '@app/kit'
import { ext } from '../names'

/** The theme's variables, those of the navigation first. */
export const scoped = scopedVariables(ext())

/** A colour of the main navigation's items; themes leave the finer ones empty. */
export const itemColour = (name: string, fallback: string) => scoped(name) || scoped(fallback)
