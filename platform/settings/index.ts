export { API_ENDPOINT, API_ENDPOINT_V2, BASE_URL, DASHBOARD_BASE_URL, isApiUrl } from './build/api'
export { type BuildConfig, buildConfig, getBuildConfig, getClientId, setClientId, takeServedBuild } from './build/buildConfig'
export { type LanguageConfig, languageConfig } from './build/languageConfig'
