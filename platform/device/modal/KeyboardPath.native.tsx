/** Phones know by themselves where a dialog came from. */
export const KeyboardPath = () => null
