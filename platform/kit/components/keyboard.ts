/** How much of the window the keyboard covers. Browsers make room for it themselves. */
export const useKeyboardHeight = (): number => 0

export const useKeyboardRoom = (_view: object, _isScrolling?: boolean): { frame?: object } => noRoom

const noRoom = {}
