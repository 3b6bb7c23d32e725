/** Always 0, because browsers make room for the on-screen keyboard themselves. */
export const useKeyboardHeight = (): number => 0

export const useKeyboardRoom = (_view: object, _isScrolling?: boolean): { frame?: object } => noRoom

const noRoom = {}
