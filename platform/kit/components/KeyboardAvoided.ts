import { createContext } from 'react'

/** Whether something around moves out of the keyboard's way already, as dialogs do. */
export const KeyboardAvoided = createContext(false)
