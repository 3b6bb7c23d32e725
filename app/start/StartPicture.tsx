/** Draws nothing, because the web page already contains the splash screen. */
export const StartPicture = () => null
