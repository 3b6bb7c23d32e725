import type { Registry } from '@app/framework'
import { lazyScreen } from '@app/framework'

/** In development bundles, the address "/?components" shows the page of all components instead of the app. */
export function withComponentPage(extensions: Registry): Registry {
  if (!process.env.EXPO_PUBLIC_DEV || !globalThis.location?.search?.startsWith('?components')) return extensions
  const ComponentPage = lazyScreen(() => import('./ComponentPage'))
  return { ...extensions, 'brivola.navigation': { ...extensions['brivola.navigation'], render: () => <ComponentPage /> } }
}
