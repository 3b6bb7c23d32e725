import type { PasteControlProps } from './types'

/** Phones alone have a paste button of their own. */
export const PasteControl = (_props: PasteControlProps) => null
