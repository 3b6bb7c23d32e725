export { type BuildConfig, getBuildConfig, getClientId, setClientId } from './build/buildConfig'
export { type LanguageConfig, languageConfig } from './build/languageConfig'
