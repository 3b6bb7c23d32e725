import type { Style } from '@app/kit'

export const themeStyles = (): Style => ({})
