import { bundle } from './steps.mjs'

/** Builds the development bundle that the browser tests open. If this fails, they fail too. */
export async function buildForJourneys() {
  const { ok, output } = await bundle('web', 'dist/journeys', { EXPO_PUBLIC_DEV: '1' })
  if (!ok) console.log(output)
  return { passed: ok ? 1 : 0, failed: ok ? 0 : 1 }
}
