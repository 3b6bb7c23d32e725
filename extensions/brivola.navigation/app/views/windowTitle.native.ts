/** Phones have no window titles. */
export const nameWindow = (): void => {}
