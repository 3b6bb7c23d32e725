import { I18n } from 'brivola.i18n/app/I18n'
import { ext } from '../names'

/** Returns a text of the login. The key may come from the client's configuration. */
export const getTranslation = (key: string, defaultText = ''): string =>
  key ? I18n.t(ext(key), { defaultValue: defaultText }) : defaultText

const toCamelCase = (name: string) => name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())

export const getUserFieldTranslation = (name: string, kind: 'labels' | 'placeholders' = 'labels', defaultText = ''): string =>
  getTranslation(`loginFlow.${kind}.${toCamelCase(name)}`, defaultText)
