/** Does nothing, because apps on phones have no window title. */
export const nameWindow = (): void => {}
