/** How much of the window the keyboard covers. Browsers make room for it themselves. */
export const useKeyboardHeight = (): number => 0
