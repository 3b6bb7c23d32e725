export { type BuildConfig, buildConfig, getBuildConfig, getClientId, setClientId } from './build/buildConfig'
export { type LanguageConfig, languageConfig } from './build/languageConfig'
