import type { en } from './en'

export const de: typeof en = {
  title: 'Hallo!',
  text: 'Hier beginnt EXTENSION_ID.',
}
