/** Phones have no windows with names. */
export const nameWindow = (): void => {}
