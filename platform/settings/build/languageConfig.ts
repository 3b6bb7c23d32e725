import client from '@client/client.json'
import { devBuild } from './devBuild'

export interface LanguageConfig {
  default_language: string
  /** Language codes. They are case-sensitive. */
  supported_languages: string[]
}

export const languageConfig: LanguageConfig = {
  default_language: client.languages[0]!,
  supported_languages: client.languages,
  ...devBuild.languageConfig,
}
