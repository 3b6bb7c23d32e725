import type { de } from './de'

export const en: typeof de = {
  title: 'Hello!',
  text: 'This is where EXTENSION_ID begins.',
}
