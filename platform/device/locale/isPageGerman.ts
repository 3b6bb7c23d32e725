/**
 * Returns whether the app is in German, which may not be the browser's language. The few texts of the device services only exist
 * in German and English.
 */
export const isPageGerman = (): boolean => document.documentElement.lang.startsWith('de')
