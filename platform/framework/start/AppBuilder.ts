import type { ComponentType, ReactNode } from 'react'
import type { AppProps, Registry } from '../extensions/types'
import { createRoot } from './createRoot'

/** Makes the app's root component out of its extensions. */
export class AppBuilder {
  private registry: Registry = {}

  setExtensions(registry: Registry): this {
    this.registry = registry
    return this
  }

  /** Accepted and never called: headers come from the navigation. */
  setRenderNavigationBar(_render: (props: object) => ReactNode): this {
    return this
  }

  build(): ComponentType<AppProps> {
    return createRoot(this.registry)
  }
}
