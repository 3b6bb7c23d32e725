import { devBuild } from './devBuild'

export interface LanguageConfig {
  default_language: string
  /** Compared exactly, letter case included. */
  supported_languages: string[]
}

export const languageConfig: LanguageConfig = {
  default_language: 'de',
  supported_languages: ['de', 'en'],
  ...devBuild.languageConfig,
}
