/** Texts that address the customer formally; loaded only in builds that want them. */
export const formalTranslations: Record<string, any> = {}
