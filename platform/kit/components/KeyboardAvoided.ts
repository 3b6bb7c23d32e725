import { createContext } from 'react'

/** True if a parent, such as a dialog, already moves out of the keyboard's way. */
export const KeyboardAvoided = createContext(false)
