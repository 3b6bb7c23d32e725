import type { Registry } from '@app/framework'
import { lazyScreen } from '@app/framework'

/** Development bundles show the components in place of the navigation at the address "/?components". */
export function withComponentPage(extensions: Registry): Registry {
  if (!process.env.EXPO_PUBLIC_DEV || !globalThis.location?.search?.startsWith('?components')) return extensions
  const ComponentPage = lazyScreen(() => import('./ComponentPage'))
  return { ...extensions, 'brivola.navigation': { ...extensions['brivola.navigation'], render: () => <ComponentPage /> } }
}
