import type { BuildConfig } from './buildConfig'
import type { LanguageConfig } from './languageConfig'

type DevBuild = Partial<BuildConfig & LanguageConfig> & { outsideRoot?: string }

/**
 * Values of the build that are overridden during development. End-to-end tests set `globalThis.devBuild` before the app loads,
 * and `npm start` passes them as JSON. In customers' builds, this is always empty, because the bundler removes the code.
 */
function read(): DevBuild {
  if (!process.env.EXPO_PUBLIC_DEV) return {}
  return { ...JSON.parse(process.env.EXPO_PUBLIC_DEV_BUILD || '{}'), ...(globalThis as { devBuild?: DevBuild }).devBuild }
}

const { outsideRoot, default_language, supported_languages, ...buildConfig } = read()

export const devBuild = {
  outsideRoot,
  buildConfig,
  languageConfig: { ...(default_language && { default_language }), ...(supported_languages && { supported_languages }) },
}
