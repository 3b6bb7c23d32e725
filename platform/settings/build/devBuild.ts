import type { BuildConfig } from './buildConfig'
import type { LanguageConfig } from './languageConfig'

type DevBuild = Partial<BuildConfig & LanguageConfig> & { outsideRoot?: string }

/**
 * What a development bundle lays over the build's values: journeys set `globalThis.devBuild` before the app
 * loads, `npm start` gives a JSON text. In every other bundle this is empty and the branch is gone.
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
