import { createContext } from 'react'

/** True if a parent, such as a dialog, already keeps its content above the on-screen keyboard. */
export const KeyboardAvoided = createContext(false)
